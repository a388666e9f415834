/*
 * Checks how the results, coins, guides and statistics of a pinyin learner are kept on the device
 * and exchanged with the server. The fixture logs a learner in, and the tests then feed results or
 * replies to the singleton services and look at their state, their files and the requests sent.
 * Files and requests are handled in the background, so Finish has to come before such a look.
 * Destroying a service makes the next access load its file again.
 */
#include "accounts/Membership.h"
#include "pinyin/SpellMergeManager.h"
#include "pinyin/cups/LessonReward.h"
#include "pinyin/guides/GuideStatus.h"
#include "pinyin/progress/ProgressService.h"
#include "pinyin/ranking/RankDal.h"
#include "platform/PathHelper.h"
#include "platform/PreferenceKeys.h"
#include "progress/rewards/GoldService.h"
#include "tests/net/ApiTest.h"

namespace sprout {

using enum LevelResTypeSpell;
using Lesson = StudyProgressInfoPinYin;

class PinyinProgressTest : public ApiTest {
 protected:
  // The learner is set twice, as the text 007 for pinyin and as the number 7 in the preferences.
  // The file name keeps the zeros of the text.
  PinyinProgressTest() {
    MembershipPinYin = {.IsLogin = true, .CurLoginUser = UserInfoPinYin{.UserId = "007"}};
    UserDefaultKey::UserId.Set(7);
  }
  // Running saves and requests are finished first, because they belong to the services and the
  // learner that are dropped next. What stayed here would leak into the next test.
  ~PinyinProgressTest() override {
    Finish();
    ProgressService::DestoryInstance();
    GoldService::DestoryInstance();
    Pinyin().ForgetLearner();
    MembershipPinYin = {};
  }

  static ProgressService& Progress() { return ProgressService::getInstance(); }
  static SpellMergeManager& Pinyin() { return SpellMergeManager::getInstance(); }
  static std::string File() { return PathHelperSpell::GetConfigPath() + "LessonProgress_007.txt"; }
  static void Finish() {
    FileUtil::FinishSaving();
    AwaitAll();
  }
};

TEST_F(PinyinProgressTest, StoresTheBestResultOfEachActivityInAnEncryptedFile) {
  Progress().UpdateProgressForLevel(7, Game, 100, 2);
  Progress().UpdateProgressForIndex(5, Write, 100);
  // Index 5 is the first and index 6 the second writing activity of lesson 7, so the two results
  // are kept side by side.
  Progress().UpdateProgressForIndex(6, Write, 50);
  Progress().UpdateProgressForLevel(7, Read, 100);  // completes both activities of the lesson
  Progress().UpdateProgressForIndex(15, Exam, 92.5f);
  Progress().UpdateProgressForIndex(15, Exam, 80);
  // No lesson has an exam with this index, so the result is ignored and the list keeps two
  // lessons.
  Progress().UpdateProgressForIndex(99, Exam, 80);
  Finish();
  // The field name would be found if the file were plain text.
  EXPECT_EQ(FileUtil::LoadFile(File()).find("LevelId"), std::string::npos);

  ProgressService::DestoryInstance();
  ASSERT_EQ(Progress().GetList().size(), 2u);
  // The five activities of lesson 7 have 100 for the game, 100 and 50 for writing and 100 twice
  // for reading: 450 / 5 = 90.
  EXPECT_EQ(ProgressService::GetLevelProgress(*Progress().GetProgress(7)), 450.f / 5);
  EXPECT_EQ(Progress().GetProgress(7)->Star, 2);
  const Lesson& last = *Progress().GetProgress(20);
  EXPECT_EQ(last.Exam2, 92.5f);
  EXPECT_TRUE(last.ExamDate.empty() && last.Exam2Date.size() == 10);
  // Lesson 20 has one result among four activities, so it adds 92.5 / 4. The sum is set against
  // 2000, that is 100 for each of twenty lessons.
  EXPECT_FLOAT_EQ(Progress().GetTotalProgress(), (90 + 92.5f / 4) / 2000);
  // Progress in lessons 7 and 20 does not move the learner on while lesson 1 is unfinished.
  EXPECT_EQ(Progress().StudyingLevel(), 1);
  EXPECT_NE(AskedFor("progress/progress").back().body.find("test2=92.5&test2_date="), std::string::npos);
}

TEST_F(PinyinProgressTest, RenamesADamagedFile) {
  FileUtil::WriteToFile("not encrypted", File(), false);
  // The list starts empty, and the unreadable file is kept under another name instead of being
  // overwritten.
  EXPECT_TRUE(Progress().GetList().empty());
  EXPECT_TRUE(FileExists(File() + ".damaged"));
}

TEST_F(PinyinProgressTest, MergesOnlyTheLearnersOwnListAndSendsMissingResults) {
  Progress().SetList({{.LevelId = 1, .Game = 100, .Write = 50}, {.LevelId = 2, .Game = 100}});
  const std::string rows =
      R"("data":[{"scene_id":1,"game_progress":80,"write1_progress":100,"star_progress":3},
      {"scene_id":2,"game_progress":100},{"scene_id":3,"game_progress":100}]})";
  for (const char* owner : {"8", "007"}) {
    // The opening brace comes from this format and the closing one from the rows.
    replies["user-progress"] = fmt::format(R"({{"err_code":0,"user_id":"{}",{})", owner, rows);
    std::optional<bool> isMerged;
    ProgressService::SyncWithCloud([&](bool merged) { isMerged = merged; });
    ASSERT_TRUE(Await([&] { return isMerged.has_value(); }));
    // A finished game completes a lesson here. The device knows lessons 1 and 2, so 3 is next; the
    // merged list adds lesson 3, so 4 is next. A reply for learner 8 must change nothing.
    EXPECT_EQ(Progress().StudyingLevel(), *isMerged ? 4 : 3);
    EXPECT_EQ(*isMerged, std::string_view(owner) == "007");
  }
  Finish();
  const auto sent = AskedFor("progress/progress");
  // Only lesson 1 has something the server lacks: a game result of 100 against 80. Lesson 2 is
  // equal and lesson 3 came from the server. The one request carries the better value of each
  // side.
  ASSERT_EQ(sent.size(), 1u);
  EXPECT_NE(sent[0].target.find("scene_id=1"), std::string::npos);
  EXPECT_NE(sent[0].body.find("game=100&write1=100&star=3"), std::string::npos);
}

TEST_F(PinyinProgressTest, TheFirstLessonGivesExtraCoinsOnceAndOnlyWithoutSkipping) {
  replies["user/profile"] = R"({"err_code":0,"data":{"user_id":"007","district_id":"0"}})";
  // This reply does not confirm the coins, so they stay counted as unconfirmed.
  replies["credit/batch"] = "500";
  Pinyin().GetUserExtraInfo(0, "007");
  Finish();
  Pinyin().AddSkipVideo("lesson_1.mp4");
  // The skipped film costs the extra coins this time but does not use them up. The next Give pays
  // 5 collected and 20 extra coins, although the lesson is no longer completed for the first time.
  EXPECT_EQ(LessonReward::Give(1, 3).gold, 0);
  Pinyin().AddGoldCoin(5);
  const LessonReward again = LessonReward::Give(1, 3);
  EXPECT_FALSE(again.firstCompleteLevel);
  EXPECT_EQ(again.gold, 25);
  Pinyin().AddGoldCoin(5);
  EXPECT_EQ(LessonReward::Give(2, 3).gold, 5);
  Finish();
  // The three rewards add up: 0 + 25 + 5.
  EXPECT_EQ(GoldService::getInstance().Unconfirmed(), 30);
  // Asking for the collected coins also clears them, so the second call gives 0.
  EXPECT_EQ(Pinyin().CalculateGoldCoin(), 5);
  EXPECT_EQ(Pinyin().CalculateGoldCoin(), 0);
}

TEST_F(PinyinProgressTest, ACupDecidesWhichGuideComesNext) {
  struct Case {
    int lesson, before, after;
  };
  for (auto [lesson, before, after] :
       {Case{1, 1, 4}, {1, 5, 5}, {3, 1, 5}, {4, 5, 8}, {4, 9, 9}, {6, 9, 9}}) {
    // Lessons 1 and 4 come up twice, so the cups of the earlier cases have to go first.
    Progress().SetList({});
    AppConstSpell::UserDefault_GuideStatus.Set(before);
    LessonReward::Give(lesson, 3);
    // The status only moves forward: lesson 1 raises 1 to 4 but leaves 5 as it is.
    EXPECT_EQ(AppConstSpell::UserDefault_GuideStatus.Get(), after) << lesson;
  }
  EXPECT_EQ(AppConstSpell::UserDefault_IndicateRead.Get(), 0);  // lesson 6 has no reading activity
  EXPECT_EQ(AppConstSpell::UserDefault_IndicateSpell.Get(), 1);
}

TEST_F(PinyinProgressTest, ReportsOneLessonADayToTheAppCentre) {
  // The answer 0 does not count as reported, so the second call asks again. After the answer 1 the
  // third call sends nothing, which leaves two requests.
  for (const char* answer : {"0", "1", "1"}) {
    replies["course-click/add"] = fmt::format(R"({{"err_code":0,"data":"{}"}})", answer);
    Pinyin().StatisticsCourseClick();
    Finish();
  }
  EXPECT_EQ(AskedFor("course-click/add").size(), 2u);
}

TEST_F(PinyinProgressTest, ShowsPortraitsOfOthersOnlyFromTheBackEnd) {
  const std::string own = "https://api.sprout.test/files/a.png";
  // A system portrait is a number and is kept as it is. For the other type the whole host must
  // match: an address whose host merely begins with the right name gives an empty portrait, as do
  // other hosts and local paths.
  for (auto [type, avatar, shown] : std::vector<std::array<std::string, 3>>{
           {"system", "7", "7"},
           {"1", own, own},
           {"1", "https://api.sprout.test.elsewhere.test/files/a.png", ""},
           {"1", "http://192.168.0.1/reboot", ""},
           {"1", "/etc/passwd", ""}}) {
    RankListInfo row;
    row.JsonMap(*ParseJson(fmt::format(R"({{"avatar":"{}","avatar_type":"{}"}})", avatar, type)));
    EXPECT_EQ(row.Avatar, shown) << avatar;
  }
}

TEST_F(PinyinProgressTest, SendsARankingsKeywordInCapitals) {
  // The letters become capitals, the space a plus sign, and the Chinese character its three
  // escaped UTF-8 bytes.
  RankDal::GetRankList(RankListTypeSpell::School, "ab 明", [](auto) {});
  Finish();
  EXPECT_NE(AskedFor("top/school").at(0).target.find("keyword=AB+%E6%98%8E&pageSize=100"), std::string::npos);
}

}  // namespace sprout
