/*
 * Checks which scene and files a lesson module is started from, and the state that is kept while
 * it runs. The file tests first ask FilesOfModule with nothing downloaded or write a config.txt,
 * then compare the resulting names and paths. The others cover mistakes, coins, the pause lock and
 * the rule for skipping a module.
 */
#include "lessons/LevelSceneHelper.h"
#include "lessons/modules/ModuleFiles.h"
#include "lessons/modules/Toolbar.h"
#include "platform/SubAppBehaviour.h"
#include "progress/play_time/PlayTimeLimit.h"
#include "resources/lists/GenericResService.h"
#include "resources/lists/LevelResService.h"
#include "tests/platform/TestDevice.h"

namespace sprout {
namespace {

class RunnerTest : public DeviceTest {
 protected:
  // The counters and flags of LevelSceneHelper belong to no object and outlive a test, so each
  // test has to begin by resetting them.
  RunnerTest() { LevelSceneHelper::ResetValue(); }
};

TEST_F(RunnerTest, ChoosesScenesByTheNumbersOfTheirLevels) {
  // Study scenes carry the level's own number in the rows up to 11, while practise and write turn
  // 7 into 6 and 11 into 10. Level 30 gets number 1 for all three.
  struct {
    int level;
    const char *recognize, *study, *practise, *write;
  } cases[] = {
      {1, "recognizescene", "studyscene_1", "practisescene_1", "writescene_1"},
      {3, "recognizescene_1", "studyscene_3", "practisescene_3", "writescene_3"},
      {5, "recognizescene", "studyscene_5", "practisescene_5", "writescene_5"},
      {7, "recognizescene_1", "studyscene_7", "practisescene_6", "writescene_6"},
      {11, "recognizescene_1", "studyscene_11", "practisescene_10", "writescene_10"},
      {30, "recognizescene", "studyscene_1", "practisescene_1", "writescene_1"},
  };
  for (auto& [level, recognize, study, practise, write] : cases) {
    EXPECT_EQ(FilesOfModule(LessonType::Recognize, level, 0).SceneName, recognize) << level;
    EXPECT_EQ(FilesOfModule(LessonType::Study, level, 0).SceneName, study) << level;
    EXPECT_EQ(FilesOfModule(LessonType::Practise, level, 0).SceneName, practise) << level;
    EXPECT_EQ(FilesOfModule(LessonType::Write, level, 0).SceneName, write) << level;
  }
}

TEST_F(RunnerTest, TakesModulesFromSharedPackages) {
  std::string item = GenericResService::getInstance().GetItemPath(212);
  // The package with the level's exercises has not been downloaded.
  EXPECT_EQ(FilesOfModule(LessonType::Practise, 30, 212).SceneName, "");
  // The package's config.txt holds the number of its scene: "3" becomes practisescene_3, and the
  // three paths below are then built inside the package's folder.
  ASSERT_TRUE(WriteFile(item + "config.txt", "3"));
  ModuleFiles files = FilesOfModule(LessonType::Practise, 30, 212);
  EXPECT_EQ(files.SceneName, "practisescene_3");
  EXPECT_EQ(files.ScenePath, item + "resource_android/practisescene_3");
  EXPECT_EQ(files.AssetPath, item + "resource_android/practiseresources");
  EXPECT_EQ(files.AssemblyPath, item + "dll/ZefProject.dll");
  // Level 9 has a package of its own.
  EXPECT_FALSE(FilesOfModule(LessonType::Study, 9, 212).ScenePath.starts_with(item));
  // The text would become part of a path, so anything like this gives an empty name instead of a
  // scene.
  ASSERT_TRUE(WriteFile(item + "config.txt", "../../3"));
  EXPECT_EQ(PractiseService::getInstance().GetSceneName(212), "");
}

TEST_F(RunnerTest, FindsTheNumberOfAWritingScene) {
  std::string folder = LevelResService::getInstance().GetWriteAssetBundlePath(30);
  // A writing package stores the whole scene name, not just a number as the shared practise
  // package does.
  ASSERT_TRUE(WriteFile(folder + "config.txt", "writescene_42"));
  EXPECT_EQ(FilesOfModule(LessonType::Write, 30, 0).ScenePath, folder + "writescene_42");
  // Unlike the practise package, a writing package with an unusable name falls back to scene 1 in
  // the same folder.
  ASSERT_TRUE(WriteFile(folder + "config.txt", "../secret"));
  EXPECT_EQ(FilesOfModule(LessonType::Write, 30, 0).ScenePath, folder + "writescene_1");
}

TEST_F(RunnerTest, CountsAnswersAndCoins) {
  using namespace LevelSceneHelper;
  // Mistakes with 3 are counted in dicWrong and those with 6 in dicWrongSecond. Both land under
  // key 1, although the first argument is 0.
  SetWrong(0, 3);
  SetWrong(0, 3);
  SetWrong(0, 6);
  EXPECT_EQ(dicWrong, (std::map<int, int>{{1, 2}}));
  EXPECT_EQ(dicWrongSecond, (std::map<int, int>{{1, 1}}));

  int ended = 0;
  ShowGoldCollector(3, 0, [&] { ++ended; }, true);
  // The second call still reports its end, but the first entry keeps its 3 coins: it becomes
  // neither 5 nor 2.
  ShowGoldCollector(2, 0, [&] { ++ended; }, true);
  EXPECT_EQ(ended, 2);
  EXPECT_EQ(dicGold.begin()->second, 3);
  EXPECT_TRUE(ForbidPauseScene);
  EXPECT_EQ(Gold, 0);  // the child's total does not include the lesson's coins yet

  ResetValue();
  EXPECT_EQ(ChineseIndex, 1);
  EXPECT_TRUE(dicWrong.empty() && dicWrongSecond.empty() && dicGold.empty());
  EXPECT_FALSE(ForbidPauseScene);
}

TEST_F(RunnerTest, AModuleCanBePausedAgainAfterARest) {
  // The lock is set as if a module had forbidden pausing. Were it to outlast the rest, the module
  // could not be paused afterwards.
  LevelSceneHelper::ForbidPauseScene = true;
  BehaviourOf(AppType::Chinese).HideForRest();
  BehaviourOf(AppType::Chinese).ShowAfterRest();
  EXPECT_FALSE(LevelSceneHelper::ForbidPauseScene);
}

TEST(MaySkipModule, FollowsTheParentsChoice) {
  // In these cases 1 as the first argument refuses and 2 allows. With 0 the two flags decide, and
  // both being true is what refuses.
  EXPECT_FALSE(MaySkipModule(1, false, true));
  EXPECT_TRUE(MaySkipModule(2, true, true));
  // Children may skip modules until a parent has chosen whether they may.
  EXPECT_TRUE(MaySkipModule(0, true, false));
  EXPECT_FALSE(MaySkipModule(0, true, true));
  EXPECT_TRUE(MaySkipModule(0, false, true));
}

}  // namespace
}  // namespace sprout
