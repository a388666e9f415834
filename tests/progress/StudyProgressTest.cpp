/*
 * Checks how completed levels are stored on a device, sent to the server and merged with what
 * other devices have sent. Finish records a level in the service, Done reads the service's own
 * list, and DoneAtServer asks the server, so that a test can tell unsent levels from confirmed
 * ones. Restarts and changes of device are imitated by destroying the services and choosing
 * another data folder. After that, AfterLogin runs the step that brings both lists together.
 */
#include "progress/stores/StudyProgressService.h"

#include "accounts/Membership.h"
#include "engine/files/Files.h"
#include "progress/characters/ChineseDictionaryService.h"
#include "progress/characters/ChineseSkipService.h"
#include "progress/play_time/PlayTimeLimit.h"
#include "progress/stores/LevelIdSyncManager.h"
#include "progress/stores/StudyProgressDal.h"
#include "progress/stores/StudyProgressStep.h"
#include "resources/lists/LevelCatalogue.h"
#include "tests/ServedTest.h"

namespace sprout {
namespace {

TEST(LearnedLevels, DetermineTheNextLevel) {
  std::vector<int> all(LiteracyLevels + 1);  // the last character is followed by a test
  std::iota(all.begin(), all.end(), 1);
  // The next level is the lowest character level that is neither done nor skipped. Each unit has
  // five characters and a test, so after 1 to 5 the result is 7, not 6. Skipping 7 to 11, in
  // whatever order, also makes test level 12 learned. When nothing is left, the result stays at
  // LiteracyLevels.
  struct {
    std::vector<int> done, skipped;
    int next;
    std::vector<int> alsoLearned, notLearned;
  } cases[] = {
      {{}, {}, 1, {}, {1, 6}},
      {{1, 2, 3, 4, 5}, {}, 7, {5}, {6}},  // test levels never keep the next levels locked
      {{1, 2, 3, 4, 5, 7, 8, 9, 10, 12}, {}, 11, {12}, {6}},
      // If the child knew all characters of a unit before the course, the unit's test level counts as done,
      // too.
      {{}, {5, 4, 3, 2, 1}, 7, {6}, {12}},
      {{}, {1, 2, 3, 4, 7}, 5, {7}, {6}},
      {{1}, {2, 3, 4, 5}, 7, {}, {6}},  // level 1 was learned in the course, so test level 6 is still to do
      {{}, {2, 8, 9, 10, 11, 7}, 1, {12}, {6}},
      {all, {}, LiteracyLevels, {}, {}},
  };
  for (auto& [done, skipped, next, alsoLearned, notLearned] : cases) {
    const LearnedLevels levels(done, skipped);
    const std::string which = fmt::format("{} done, {} skipped", done.size(), skipped.size());
    EXPECT_EQ(levels.Next(), next) << which;
    for (int level : alsoLearned) EXPECT_TRUE(levels.Has(level)) << which << ", " << level;
    for (int level : notLearned) EXPECT_FALSE(levels.Has(level)) << which << ", " << level;
  }
}

// An old level stands for a whole unit of six new ones: level 3 becomes (3 − 1) · 6 + 1 = 13 to 3
// · 6 = 18. The entry with level 0 yields nothing. Stars and learner are copied to each new level,
// but the exam result is reset to 0.
TEST(OldProgress, IsConvertedToWholeUnits) {
  auto levels = ConvertOldProgress({{.LevelId = 0}, {.UserId = 7, .LevelId = 3, .Exam = 90, .Star = 2}});
  ASSERT_EQ(levels.size(), 6u);
  EXPECT_EQ(levels.front().LevelId, 13);
  EXPECT_EQ(levels.back().LevelId, 18);
  for (auto& level : levels)
    EXPECT_EQ(std::tuple(level.Game, level.Exam, level.Star, level.UserId), std::tuple(1, 0, 2, 7));
}

class StudyProgressTest : public ServedTest {
 protected:
  ~StudyProgressTest() override {
    FinishRequests();
    Forget();
    World::Clear();
  }
  static StudyProgressService& Progress() { return StudyProgressService::getInstance(); }
  // Records a played game without an exam result. The callback tells whether the server has
  // accepted the level.
  static void Finish(int level, StudyProgressService::Callback callback = {}) {
    Progress().UpdateProgressForLevel(level, StudyType::Game, 1, 0, false, std::move(callback));
  }
  // Includes levels that the server does not have yet, and leaves out entries whose game was not
  // completed.
  static std::set<int> Done() {
    std::set<int> levels;
    for (auto& level : Progress().GetList())
      if (level.Game) levels.insert(level.LevelId);
    return levels;
  }
  std::set<int> DoneAtServer() {
    std::set<int> levels;
    std::optional<bool> ok;
    StudyProgressDal.GetStudyProgress([&](auto list, int owner) {
      ok = bool(list) && owner == Membership.UserId();
      for (auto& level : list.Data) levels.insert(level.LevelId);
    });
    // If no answer came, the left side is false and the empty optional is not read.
    EXPECT_TRUE(Await([&] { return ok.has_value(); }) && *ok);
    return levels;
  }
  // Clears everything that is kept in memory, like the end of the program.
  static void Forget() {
    // Saving comes first, or levels that were just completed would be missing after the imitated
    // restart.
    FileUtil::FinishSaving();
    StudyProgressService::DestoryInstance();
    StudyProgressService_Old::DestoryInstance();
    ChineseDictionaryService::DestoryInstance();
    ChineseSkipService::DestoryInstance();
    LevelListInfoService::DestoryInstance();
  }
  // Switches to another device of the same learner, or back to the first one.
  void TakeDevice(const std::string& name) {
    // The order matters: requests and writes of the old device have to end while its folder is
    // still the current one. Otherwise its progress could land in the folder of the next device.
    Settle();
    Forget();
    Folders::Set(folder / "builtin", folder / name);
  }
  void AfterLogin() {
    auto step = std::make_shared<StudyProgressStep>();
    bool isDone = false;
    step->OnComplete.Add([&] { isDone = true; });
    step->Begin();
    EXPECT_TRUE(Await([&] { return isDone; }));
    Settle();
  }
};

TEST_F(StudyProgressTest, IsStoredAtOnceAndSentWhenTheServerCanBeReached) {
  LogIn();
  server->Fail(ServerFailure::ErrorPage, "progress/progress-new", 3);
  std::optional<bool> isSent;
  Finish(1, [&](bool ok) { isSent = ok; });
  // The level counts at once, before the server has answered.
  EXPECT_TRUE(Progress().CompleteGame(1));
  EXPECT_TRUE(Await([&] { return isSent.has_value(); }));
  EXPECT_FALSE(*isSent);
  Settle();
  Finish(2);
  Settle();
  EXPECT_EQ(DoneAtServer(), std::set<int>());

  TakeDevice("data");  // restarts the application on the same device
  EXPECT_EQ(Done(), (std::set{1, 2}));
  server->Fail(ServerFailure::None);
  AfterLogin();
  EXPECT_EQ(DoneAtServer(), (std::set{1, 2}));
  // Level 2 is already done with the same result, so nothing is sent and the callback is not
  // called.
  Finish(2, [](bool) { FAIL() << "nothing is new"; });
  Settle();
}

TEST_F(StudyProgressTest, IsMergedFromTwoDevices) {
  LogIn();
  // The two failures meet levels 1 and 3 on the phone. Only level 2 from the tablet reaches the
  // server at first, so each device lacks something that the other has.
  server->Fail(ServerFailure::ErrorPage, "progress/progress-new", 2);
  TakeDevice("phone");
  Finish(1);
  Settle();
  Finish(3);
  TakeDevice("tablet");
  Finish(2);
  Settle();
  AfterLogin();
  TakeDevice("phone");
  AfterLogin();
  EXPECT_EQ(Done(), (std::set{1, 2, 3}));
  EXPECT_EQ(DoneAtServer(), (std::set{1, 2, 3}));
  // The tablet learns of levels 1 and 3 only now, since the phone sent them after the tablet's
  // last login step.
  TakeDevice("tablet");
  AfterLogin();
  EXPECT_EQ(Done(), (std::set{1, 2, 3}));
  EXPECT_EQ(Progress().StudyingLevel(), 4);
}

TEST_F(StudyProgressTest, AResetOnAnotherDeviceKeepsUnsentProgress) {
  LogIn();
  auto& dictionary = ChineseDictionaryService::getInstance();
  Finish(1);
  dictionary.UpdateStatus({ChineseDictionaryUserInfo::Mastered(1)});
  Settle();
  server->Fail(ServerFailure::ErrorPage, "progress/", 2);
  Finish(3);
  dictionary.UpdateStatus({ChineseDictionaryUserInfo::Mastered(3)});
  Settle();
  // The request goes straight to the server and bypasses the service, so this device does not
  // notice the reset.
  const std::string reset = fmt::format("v1/progress/reset-new?user_id={}", Membership.UserId());
  EXPECT_TRUE(Get(NetworkService(), AppConst::ApiHost + reset).ok);

  // The progress was reset on another device. The application learns of this with the next completed level.
  TakeDevice("data");
  Finish(2);
  Settle();
  LevelIdSyncManager::getInstance().ChineseSyncLevel();
  Settle();
  // Level 1 had been confirmed and is now missing at the server, so it is dropped here, too. Level
  // 3 never arrived there, so its absence does not mean that it was reset. The same holds for
  // characters 1 and 3 below.
  EXPECT_EQ(Done(), (std::set{2, 3}));
  EXPECT_EQ(DoneAtServer(), Done());
  EXPECT_FALSE(ChineseDictionaryService::getInstance().CountChineseUserData(1));
  EXPECT_TRUE(ChineseDictionaryService::getInstance().CountChineseUserData(3));
}

TEST_F(StudyProgressTest, AResetOnThisDeviceDeletesEverything) {
  LogIn();
  // Level 1 stays unsent. If the reset left it on the device, the login step below would send it
  // to the server again.
  server->Fail(ServerFailure::ErrorPage, "progress/progress-new");
  Finish(1);
  Settle();
  ChineseStudyTimeService::getInstance().SetLastCompleteTime();
  std::optional<bool> isReset;
  Progress().ResetProgress([&](bool ok) { isReset = ok; });
  EXPECT_TRUE(Await([&] { return isReset.has_value(); }));
  AfterLogin();
  EXPECT_EQ(Done(), std::set<int>());
  EXPECT_EQ(DoneAtServer(), std::set<int>());
  EXPECT_EQ(ChineseStudyTimeService::getInstance().GetDayCompleteNum(), 0);
}

TEST_F(StudyProgressTest, LevelsThatCouldNotBeSavedDoNotCountAsLearned) {
  LogIn();
  Finish(1);
  Settle();
  const std::string file = folder / fmt::format("data/Config/NewLessonProgress_{}.txt", Membership.UserId());
  const std::string text = *ReadFile(file);
  // A folder that is not empty now has the name of the file, so the file cannot be written.
  EXPECT_TRUE(Delete(file) && CreateFolder(file + "/in the way"));
  Finish(2);
  Settle();
  EXPECT_FALSE(Progress().CompleteGame(2));
  EXPECT_TRUE(Delete(file) && WriteFile(file, text));
  // Nothing is finished again here. The service repeats the failed saving by itself as time
  // passes, and the level counts from then on.
  EXPECT_TRUE(PassUntil([] { return Progress().CompleteGame(2); }));
  Settle();
  EXPECT_NE(ReadFile(file)->find("\"LevelId\":2"), std::string::npos);
}

TEST_F(StudyProgressTest, ConvertsFilesOfEarlierVersions) {
  LogIn();
  folder.Put(fmt::format("data/Config/LessonProgress_{}.txt", Membership.UserId()),
             R"([{"UserId":1,"LevelId":2,"Game":1,"Exam":0,"Star":3}])"
             "\n");
  AfterLogin();
  EXPECT_EQ(Done(), (std::set{7, 8, 9, 10, 11, 12}));
  EXPECT_EQ(DoneAtServer(), Done());
}

TEST_F(StudyProgressTest, SendsUnsentLevelsAgain) {
  LogIn();
  Finish(1);
  Settle();
  // One failure for each of the levels 2 to 6. Settling after each level keeps their requests
  // apart.
  server->Fail(ServerFailure::ErrorPage, "progress/progress-new", 5);
  for (int level = 2; level <= 6; ++level) {
    Finish(level);
    Settle();
  }
  EXPECT_EQ(DoneAtServer(), std::set{1});
  // A single call sends all five waiting levels, not just the last one.
  LevelIdSyncManager::getInstance().ChineseSyncLevel();
  Settle();
  EXPECT_EQ(DoneAtServer(), (std::set{1, 2, 3, 4, 5, 6}));
}

TEST_F(StudyProgressTest, CharactersOfLearnedLevelsCountAsLearned) {
  LogIn();
  for (int level = 1; level <= 6; ++level) Finish(level);
  auto& dictionary = ChineseDictionaryService::getInstance();
  // The dictionary was not told of these characters. This call derives them from the completed
  // levels.
  dictionary.CheckChineseDataIsRight();
  EXPECT_EQ(dictionary.CountChineseData(MasteredCharacter), 5);
  EXPECT_EQ(dictionary.CountChineseUserData(6), 0);  // level 6 is a test; character 6 belongs to level 7
}

TEST_F(StudyProgressTest, RenamesADamagedFile) {
  LogIn();
  const std::string file = fmt::format("data/Config/NewLessonProgress_{}.txt", Membership.UserId());
  // The text ends in the middle of an entry, as after an interrupted write.
  folder.Put(file, R"([{"UserId":0,"LevelId":5,"Ga)");
  EXPECT_EQ(Done(), std::set<int>());
  // The damaged text is kept unchanged under another name, so the next saving does not overwrite
  // it.
  EXPECT_EQ(folder.Get(file + ".damaged"), R"([{"UserId":0,"LevelId":5,"Ga)");
  Finish(1);
  Settle();
  EXPECT_EQ(folder.Get(file), R"([{"UserId":0,"LevelId":1,"Game":1,"Exam":0,"Star":0}])"
                              "\n");
}

}  // namespace
}  // namespace sprout
