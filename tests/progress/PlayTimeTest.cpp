#include "platform/MsgConst.h"
#include "progress/play_time/PlayTimeLimit.h"

#include "engine/core/Clock.h"
#include "engine/core/Frame.h"
#include "engine/scene/Scenes.h"
#include "pinyin/play_time/StudyTimeServiceSpell.h"
#include "platform/ApplicationUtil.h"
#include "platform/DataConverter.h"
#include "platform/PreferenceKeys.h"
#include "tests/TestServer.h"
#include "tests/platform/TestDevice.h"
#include "tests/platform/TestSubApp.h"
#include "ui/SceneParts.h"

namespace sprout {
namespace {

class PlayTimeTest : public DeviceTest {
 protected:
  PlayTimeTest() {
    for (const char* scene : {"MainScene", "ExamListScene", "RestScene", "VideoScene", "SpellRestScene",
                              "SpellMainScene", "EnglishLevelOverScene"})
      folder.Put(fmt::format("builtin/Scenes/{}.json", scene), R"({"objects":[{"name":"it"}]})");
    Clock::Set(*DataConverter::StringToDateTime("2026-04-10 10:00:00"));
    UserDefaultKey::TimeLimit.Set(30);
    literacy.openHome = [] { Scenes::Load("MainScene"); };
    Enter("ExamListScene");
    Service().BeginPlay();
  }
  TestSubApp literacy{AppType::Chinese};
  ~PlayTimeTest() override {
    ChineseStudyTimeService::DestoryInstance();
    EnglishStudyTimeService::DestoryInstance();
    MathStudyTimeService::DestoryInstance();
    StudyTimeServiceSpell::DestoryInstance();
    StudyTimeServiceSpell::isPlaySpell = false;
    LevelSceneHelper::appType = AppType::Chinese;
    World::Clear();
    Clock::Reset();
  }
  static ChineseStudyTimeService& Service() { return ChineseStudyTimeService::getInstance(); }
  static void Enter(const std::string& scene) {
    Scenes::Load(scene);
    EXPECT_EQ(Scene(), scene);
  }
  static std::string Scene() {
    EXPECT_TRUE(Await([] {
      RunFrame(0.001);
      return !Scenes::IsBusy();
    }));
    return Scenes::ActiveName();
  }
  // Lets some minutes pass, checks the play time, and returns the active scene.
  static std::string After(double minutes, PlayTimeLimit& service = Service()) {
    Pass(minutes * 60, 0.1);
    service.CheckPlayTime();
    return Scene();
  }
  static void StartAgain() {
    ChineseStudyTimeService::DestoryInstance();
    Enter("MainScene");
    Service().BeginPlay();
  }
};

TEST_F(PlayTimeTest, OpensTheRestAndReturnsAfterIt) {
  EXPECT_EQ(After(28), "ExamListScene");
  Clock::Set(Clock::Unix() + 1e8);  // the tablet's clock is corrected from a wrong date
  EXPECT_EQ(After(1), "ExamListScene");
  EXPECT_EQ(After(2), "RestScene");
  EXPECT_EQ(After(4), "RestScene");
  EXPECT_EQ(After(1.1), "ExamListScene");
  EXPECT_EQ(After(29), "ExamListScene");
  EXPECT_EQ(After(2), "RestScene");
  Service().ResetPlayTime();  // a parent ends the child's break
  EXPECT_EQ(Scene(), "ExamListScene");
  Bus::DropListeners();
  UserDefaultKey::TimeLimit.Set(0);
  Bus::Send(MsgConst::LearningTimeChanged);
  EXPECT_EQ(After(500), "ExamListScene");
}

TEST_F(PlayTimeTest, DoesNotInterruptVideosOrCountPauses) {
  EXPECT_EQ(After(20), "ExamListScene");
  Service().PausePlay();
  Service().PausePlay();
  EXPECT_EQ(After(60), "ExamListScene");
  Service().BeginPlay();
  Time::SetScale(0);  // the child is asked whether to leave, and goes to dinner
  EXPECT_EQ(After(60), "ExamListScene");
  Time::SetScale(1);
  Enter("VideoScene");
  EXPECT_EQ(After(11), "VideoScene");
  Enter("MainScene");
  EXPECT_EQ(After(0), "RestScene");
}

TEST_F(PlayTimeTest, ARestContinuesAfterARestart) {
  struct {
    double away;
    const char* start;  // the stored start time of the child's break; null if the test doesn't change it
    bool stillRests;
  } cases[] = {{2, nullptr, true},
               {6, nullptr, false},
               {0, "", false},
               {0, "yesterday", false},
               {-120, nullptr, false}};
  for (auto& [away, start, stillRests] : cases) {
    EXPECT_EQ(After(31), "RestScene");
    if (start) UserDefaultKey::BeginRestTime.Set(start);
    Clock::Set(Clock::Unix() + away * 60);
    StartAgain();
    EXPECT_EQ(After(0), stillRests ? "RestScene" : "MainScene") << away << " minutes";
    if (stillRests) EXPECT_EQ(After(4), "MainScene");
    Service().BeginPlay();
  }
}

TEST_F(PlayTimeTest, ARestReturnsUntilItIsOverAndDoesNotCloseOtherScenes) {
  EXPECT_EQ(After(31), "RestScene");
  Enter("MainScene");  // a late reply opens another scene during the child's break
  EXPECT_EQ(After(1), "RestScene");
  Enter("VideoScene");
  EXPECT_EQ(After(1), "VideoScene");
  EXPECT_EQ(After(4), "VideoScene");
  Enter("MainScene");
  EXPECT_EQ(After(29), "MainScene");
  EXPECT_EQ(After(2), "RestScene");
}

TEST_F(PlayTimeTest, ARestWaitsForParentsAndForLoadingScenes) {
  Object* form = Object::Create("form");
  form->Add<ForParents>();
  EXPECT_EQ(After(31), "ExamListScene");
  form->SetActive(false);
  Scenes::Load("VideoScene");
  EXPECT_EQ(After(0), "VideoScene");
  Enter("ExamListScene");
  EXPECT_EQ(After(0), "RestScene");
}

TEST_F(PlayTimeTest, ADueRestInEnglishIsNotSkipped) {
  LevelSceneHelper::appType = AppType::English;
  EnglishUserDefaultKey::TimeLimit.Set(30);
  auto& english = EnglishStudyTimeService::getInstance();
  english.BeginPlay();
  Pass(31 * 60 + 0.5, 0.1);
  english.PausePlay();
  EXPECT_EQ(EnglishUserDefaultKey::TotalPlayTime.Get(), 31 * 60);
  english.BeginPlay();
  // This scene gives the child coins when it opens, and would do so again after a break. So the break has to
  // wait.
  Enter("EnglishLevelOverScene");
  EXPECT_EQ(After(0, english), "EnglishLevelOverScene");
  Enter("ExamListScene");
  EXPECT_EQ(After(0, english), "RestScene");
}

TEST_F(PlayTimeTest, CountsPinyinOnlyWhileItIsPlayed) {
  LevelSceneHelper::appType = AppType::Spell;
  Enter("SpellMainScene");
  auto& pinyin = StudyTimeServiceSpell::getInstance();
  pinyin.BeginPlay();
  EXPECT_EQ(After(90, pinyin), "SpellMainScene");
  pinyin.PausePlay(true);

  StudyTimeServiceSpell::isPlaySpell = true;
  pinyin.BeginPlay();
  EXPECT_EQ(After(50, pinyin), "SpellMainScene");
  pinyin.PausePlay(false);
  EXPECT_EQ(UserDefaultKeySpell::TotalPlayTime.Get(), 0);
  pinyin.BeginPlay();
  EXPECT_EQ(After(11, pinyin), "SpellRestScene");
  EXPECT_EQ(After(5.1, pinyin), "SpellMainScene");

  EXPECT_EQ(After(50, pinyin), "SpellMainScene");
  UserDefaultKeySpell::TimeLimit.Set(30);
  Bus::Send(MsgConstSpell::RestTimeLimitChange);
  EXPECT_EQ(After(29, pinyin), "SpellMainScene");
  EXPECT_EQ(After(2, pinyin), "SpellRestScene");
}

TEST_F(PlayTimeTest, CountsTheLevelsOfADay) {
  Service().SetLastCompleteTime();
  Service().SetLastCompleteTime();
  EXPECT_EQ(Preferences::GetText("UserDefaultKey_CompleteDayAndNum_0"), "100_2");
  EXPECT_EQ(Service().GetDayCompleteNum(), 2);
  Clock::Set(Clock::Unix() + 24 * 3600);
  EXPECT_EQ(Service().GetDayCompleteNum(), 0);
  Service().SetLastCompleteTime();
  EXPECT_EQ(Service().GetDayCompleteNum(), 1);
  // The stored number for today still includes yesterday's levels, and must be corrected.
  UserDefaultKey::LearnTodayCount.Set(3);
  Service().RestLastCompleteTime();
  EXPECT_EQ(UserDefaultKey::LearnTodayCount.Get(), 1);
  // The server leaves out a character that the child has missed since, and knows those of other devices.
  for (auto [atServer, shown] : {std::pair{0, 1}, {2, 2}}) {
    UserDefaultKey::LearnTodayCount.Set(atServer);
    Service().RestLastCompleteTime();
    EXPECT_EQ(UserDefaultKey::LearnTodayCount.Get(), shown);
  }
  Preferences::Set("UserDefaultKey_CompleteDayAndNum_0", "101_1_1");
  EXPECT_EQ(Service().GetDayCompleteNum(), 0);
  EXPECT_TRUE(IsOfDay("46_3", 46));
  for (const char* other : {"45_3", "46", "46_3_1", "_"}) EXPECT_FALSE(IsOfDay(other, 46)) << other;
}

TEST_F(PlayTimeTest, DistinguishesTheSameDayInDifferentYears) {
  auto& maths = MathStudyTimeService::getInstance();
  Service().SetLastCompleteTime();
  maths.SetLastCompleteTime();
  maths.SetLastCompleteTime();
  EXPECT_TRUE(maths.IsCompleteTwo());
  Clock::Set(Clock::Unix() + 365 * 24 * 3600.);
  EXPECT_EQ(Service().GetDayCompleteNum(), 0);
  EXPECT_FALSE(maths.IsCompleteOnce() || maths.IsCompleteTwo());
}

TEST_F(PlayTimeTest, UsesTheServersDateAndIgnoresImpossibleMarks) {
  const auto start = [](double wall, int64_t server) {
    MathStudyTimeService::DestoryInstance();
    Clock::Set(wall);
    ApplicationUtil::SetServerTime(UserDefaultKey::TimeSpan, server);
  };
  const auto done = [] { return MathStudyTimeService::getInstance().IsCompleteOnce(); };
  constexpr int64_t Day = 24 * 3600;
  const double lost = *DataConverter::StringToDateTime("2019-01-01 00:10:00");
  const int64_t today = *DataConverter::StringToDateTime("2026-04-10 17:00:00");

  // The tablet begins with the same wrong date at every start, but the server tells the right one.
  start(lost, today);
  MathStudyTimeService::getInstance().SetLastCompleteTime();
  start(lost, today + 3600);
  EXPECT_TRUE(done());
  start(lost, today + Day);
  EXPECT_FALSE(done());

  // Without a server, the tablet's clock begins at the same wrong time, 0:10, at every start. A lesson that
  // was completed at 0:30 then lies in the future and does not count.
  start(lost, static_cast<int64_t>(lost));
  RunFrame(20 * 60);
  MathStudyTimeService::getInstance().SetLastCompleteTime();
  EXPECT_TRUE(done());
  start(lost, static_cast<int64_t>(lost));
  EXPECT_FALSE(done());
  RunFrame(30 * 60);
  EXPECT_FALSE(done());

  MathStudyTimeService::getInstance().SetLastCompleteTime();
  MathStudyTimeService::getInstance().ForgetDay();
  EXPECT_FALSE(done());
}

}  // namespace
}  // namespace sprout
