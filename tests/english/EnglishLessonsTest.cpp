/*
 * Checks how progress in the English lessons is kept, merged with the server's and rewarded, and
 * how spoken answers in the follow-talk exercise are marked. The fixture switches to the English
 * app and works on the services' shared instances, which read and write stored data. Several tests
 * drop an instance or build a new object on purpose, to see what was really saved. The last tests
 * need no fixture, since they only turn text into values.
 */
#include "accounts/Membership.h"
#include "engine/core/Clock.h"
#include "engine/files/Files.h"
#include "english/follow_talk/Config.h"
#include "english/follow_talk/Marking.h"
#include "english/home/LessonMarker.h"
#include "english/progress/LevelGoldService.h"
#include "english/speech/AttemptCounts.h"
#include "english/speech/UploadAudioTokens.h"
#include "platform/MsgConst.h"
#include "tests/Waiting.h"
#include "tests/net/ApiTest.h"
#include "ui/SwitchTo.h"

namespace sprout {
namespace {

using enum EnglishStudyType;
using Level = EnglishStudyProgressInfo;

struct EnglishLessons : ApiTest {
  EnglishLessons() { SwitchTo(AppType::English, UiChange::None); }
  // The instances are shared by the whole program, so they must go before the next test starts
  // with its own data.
  ~EnglishLessons() override {
    EnglishStudyProgressService::DestoryInstance();
    LevelGoldService::DestoryInstance();
  }
  static EnglishStudyProgressService& Progress() { return EnglishStudyProgressService::getInstance(); }
  // After the lesson's number come the results of game, book, assessment and spelling, in this
  // order.
  static Level Finished(int id) { return {0, id, 1, 1, 1, 1}; }
};

TEST_F(EnglishLessons, TheMascotStandsAtTheNextActivity) {
  std::vector<Level> all;
  for (int id = 1; id <= EnglishLessonCount; ++id) all.push_back(Finished(id));
  // The activities are visited in the order game, assessment, spelling, book, which differs from
  // the order of the fields. The first one without a result gets the mascot. After the last lesson
  // it stays at lesson 20's game.
  const std::vector<std::tuple<std::vector<Level>, int, EnglishStudyType>> cases{
      {{}, 1, Game},
      {{{0, 1, 0, 0, 1, 1}}, 1, Game},
      {{Finished(1), {0, 2, 1, 0, 0, 1}}, 2, Assessment},
      {{Finished(1), {0, 2, 1, 0, 1, 0}}, 2, Spell},
      {{Finished(1), {0, 2, 1, 0, 1, 1}}, 2, Book},
      {{Finished(1), Finished(2)}, 3, Game},
      {all, 20, Game}};
  for (auto& [levels, lesson, activity] : cases) {
    Progress().SetList(levels);
    EXPECT_EQ(MarkerOf(Progress()).lesson, lesson) << levels.size();
    EXPECT_EQ(MarkerOf(Progress()).activity, activity) << levels.size();
  }
  // Relies on the list from the last case, in which every lesson is finished.
  EXPECT_EQ(Progress().StudyingLevel(), 20);
  EXPECT_EQ(Progress().GetCurrentStudy().LevelId, 20);
}

TEST_F(EnglishLessons, ThreeCompletedPartsEarnOneReward) {
  for (const int id : {3, 20})
    for (const EnglishStudyType part : {Spell, Game, Book, Assessment, Assessment})
      Progress().UpdateProgressForLevel(id, part, 1);
  Progress().UpdateProgressForLevel(5, Book, 1);
  // Lesson 3 leaves a single entry, 4, although more parts follow and one is repeated. Lesson 20
  // is the last and adds none.
  EXPECT_EQ(LevelGoldService::RewardKey.Get(), "4");
  EXPECT_EQ(Progress().GetCurrentStudy().LevelId, 5);
  // Lesson 5 has its book but no assessment, so the search for a book goes on to 20 while the one
  // for an assessment stops at 5.
  EXPECT_EQ(Progress().GetCurrentStudyBook().LevelId, 20);
  EXPECT_EQ(Progress().GetCurrentStudyAssessment().LevelId, 5);
}

TEST_F(EnglishLessons, MergingKeepsBothResultsAndSendsMissingOnes) {
  Progress().SetList({{0, 2, 1, 0, 0, 0}});
  // Lesson 2 has its game only here and its book and spelling only on the server, so the union is
  // sent back. Lesson 1 is known to the server already and causes no request.
  Progress().CompareCloudProgress({{0, 2, 0, 1, 0, 1}, Finished(1)});
  FileUtil::FinishSaving();
  PassUntil([&] { return !AskedFor("v1/progress/progress").empty(); });
  AwaitAll();
  ASSERT_EQ(AskedFor("v1/progress/progress").size(), 1u);
  EXPECT_NE(AskedFor("v1/progress/progress")[0].body.find("scene_id=2&game=1&book=1&spell=1"),
            std::string::npos);
  // A new instance has to read the saved file, so the next line checks what was stored. Lesson 3
  // is reached although lesson 2 still lacks its assessment.
  EnglishStudyProgressService::DestoryInstance();
  EXPECT_EQ(Progress().StudyingLevel(), 3);
}

TEST_F(EnglishLessons, RewardsAreRequestedSeparatelyAndOnlyOnceAtATime) {
  replies["v1/credit/add"] = R"({"err_code":0,"data":{"num":10,"balance":120}})";
  // Only 2 and 3 are valid lessons here, hence two requests; the other entries are skipped. The
  // second check must not ask again while the first is under way.
  LevelGoldService::RewardKey.Set("2,x,0,-1,3");
  int announced = 0;
  const Subscription balance = Bus::Listen(MsgConst::UpdateGold, [&](int gold) { announced = gold; });
  LevelGoldService::getInstance().CheckReward();
  LevelGoldService::getInstance().CheckReward();
  PassUntil([&] { return announced != 0; });
  EXPECT_EQ(announced, 120);
  EXPECT_EQ(AskedFor("v1/credit/add").size(), 2u);
  EXPECT_EQ(LevelGoldService::RewardKey.Get(), "2,x,0,-1,3") << "they wait for the first popup";
}

TEST_F(EnglishLessons, RewardsBelongToTheirLearner) {
  const auto logIn = [](int user) { EnglishMembership.SetUserInfo({.UserId = user}); };
  logIn(7);
  LevelGoldService::getInstance().AddReward(3);
  EnglishMembership.Loginout();
  logIn(8);
  LevelGoldService::getInstance().AddReward(2);
  EXPECT_EQ(LevelGoldService::RewardKey.Get(), "2");
  // Learner 7 returns without a logout in between and finds the earlier reward again, untouched by
  // learner 8.
  logIn(7);
  LevelGoldService::getInstance().AddReward(4);
  EXPECT_EQ(LevelGoldService::RewardKey.Get(), "3,4");
}

TEST_F(EnglishLessons, DailyCountsOnlyGrowAndEndWithTheDay) {
  using FollowTalk::DataCreator;
  using Counts = std::vector<EvaluationCountList>;
  // Each call builds a new cache, so earlier counts can reach it only through the file. Saving
  // must be finished before the next call reads it.
  const auto merged = [](Counts server) {
    DataCreator cache("FollowTalk/");
    cache.InitNameList(std::move(server));
    FileUtil::FinishSaving();
    return cache.BindData();
  };
  merged({{7, 0, 2}, {7, 1, 1}});
  // The larger count wins in either direction: 2 stays against 1, and 1 grows to 2. An empty list
  // from the server takes nothing away.
  EXPECT_EQ(merged({{7, 0, 1}, {7, 1, 2}, {7, 2, 1}}), (Counts{{7, 0, 2}, {7, 1, 2}, {7, 2, 1}}));
  EXPECT_EQ(merged({}).size(), 3u);
  // The path is fetched before the clock moves on, so the check below concerns the file written on
  // the old day.
  const std::string file = DataCreator("FollowTalk/").configPath;
  Clock::Set(Clock::Unix() + 24 * 3600);
  EXPECT_TRUE(merged({}).empty());
  EXPECT_FALSE(FileExists(file));
  // Without this, later tests would run a day ahead.
  Clock::Reset();
}

TEST(FollowTalk, AScoreAboveFortyIsRightAndSilenceEarnsNothing) {
  using namespace FollowTalk;
  constexpr Outcome again{.triesAgain = true};
  // The number is the count of earlier wrong tries. An unreadable score counts as 0. After two
  // wrong tries there is no further one: any sound still earns 1 gold, silence nothing.
  const std::vector<std::tuple<const char*, int, Outcome>> cases{
      {"85+a.mp3", 0, {.isRight = true, .gold = 3}},
      {"40.5+", 2, {.isRight = true, .gold = 2}},
      {"40+a", 0, again},
      {"85", 0, again},
      {"85 error+a", 1, again},
      {"nan+a", 0, again},
      {"+", 0, again},
      {"0+silence", 1, again},
      {"error+", 2, {.gold = 1}},
      {"0+silence", 2, {}}};
  for (auto& [answer, wrong, outcome] : cases)
    EXPECT_EQ(OutcomeOf(SpokenAnswer::ScoreIn(answer).value_or(0), wrong, !IsSilence(answer)), outcome)
        << answer;
}

TEST(FollowTalk, TheLastEntryOfALessonCounts) {
  using FollowTalk::Config::Root;
  const std::string json = R"({"scene_info":[{"id":7,"level_info":[{"text":"old"}]},{"id":3},
                                             {"id":7,"level_info":[{"text":"new"},{"clip":"2.mp3"}]}]})";
  EXPECT_EQ(EntryOf<Root>(json, 7).level_info.at(0).text, "new");
  // An unknown lesson and damaged JSON both give an empty entry instead of an error.
  EXPECT_TRUE(EntryOf<Root>(json, 4).level_info.empty());
  EXPECT_TRUE(EntryOf<Root>("damaged", 7).level_info.empty());
}

TEST(UploadTokens, AreReadOnlyIfTheyAreComplete) {
  const auto read = JsonHelper::getModel<UploadAudioTokenInfo>;
  const auto good = read(R"({"policy":[{"policy":"p","authorization":12,"other":1}]})");
  ASSERT_TRUE(good);
  // Numbers are turned into text, and keys that are not needed, such as "other", are left out.
  EXPECT_EQ(good->tokens.at(0),
            (std::map<std::string, std::string>{{"authorization", "12"}, {"policy", "p"}}));
  // A policy of null is accepted because the key is there. Without the key the buffer alone is not
  // enough.
  EXPECT_TRUE(read(R"({"policy":null,"buffer":"QQ=="})"));
  EXPECT_FALSE(read(R"({"buffer":"QQ=="})"));
  EXPECT_FALSE(read(R"({"policy":[{"policy":"p","authorization":null}]})"));
  EXPECT_FALSE(JsonHelper::getModel<EnglishUploadAudioTokenInfo>(R"({"policy":[{"policy":"p"}]})"));
}

}  // namespace
}  // namespace sprout
