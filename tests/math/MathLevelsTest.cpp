#include "accounts/Membership.h"
#include "math/home/MathLevelRules.h"
#include "math/packages/MathLevelResService.h"
#include "math/packages/MathSingleResService.h"
#include "math/progress/MathSceneProgressService.h"
#include "math/progress/MathStudyProgressService.h"
#include "tests/Waiting.h"
#include "tests/net/ApiTest.h"
#include "ui/SwitchTo.h"

namespace sprout {
namespace {

TEST(MathLevelRules, FollowOrderAndDailyLimit) {
  const std::vector<std::pair<MathOpening, std::string_view>> cases{
      {{.levelId = 5}, ""},
      {{.isBeingMade = true, .isCompleted = true}, "正在开发中"},
      {{.levelId = 5, .studyingLevel = 3, .isFreeOrder = false}, "要先完成上一关"},
      {{.levelId = 3, .studyingLevel = 3, .isFreeOrder = false}, ""},
      {{.levelLimit = 1, .hasDoneOne = true}, "一天只能学习一个"},
      {{.levelLimit = 2, .hasDoneOne = true}, ""},
      {{.levelLimit = 2, .hasDoneOne = true, .hasDoneTwo = true}, "一天只能学习两个"},
      {{.isCompleted = true, .levelLimit = 1, .hasDoneOne = true}, ""}};
  for (auto& [level, expected] : cases) {
    const auto refusal = RefusalOf(level);
    ASSERT_EQ(refusal.has_value(), !expected.empty()) << expected;
    if (refusal) EXPECT_TRUE(refusal->message.starts_with(expected)) << expected;
  }
}

struct MathLevels : ApiTest {
  MathLevels() { SwitchTo(AppType::Math, UiChange::None); }
};

TEST_F(MathLevels, KeepTheBestResults) {
  auto& progress = MathStudyProgressService::getInstance();
  progress.UpdateProgressForLevel(1, StudyType::Game, 1, 3);
  progress.UpdateProgressForLevel(1, StudyType::Game, 1, 2);
  progress.UpdateProgressForLevel(2, StudyType::Exam, 80, 3);
  AwaitAll();
  EXPECT_EQ(progress.GetProgress(1)->Star, 3);
  EXPECT_EQ(progress.GetProgress(2)->Star, 0);
  EXPECT_EQ(progress.StudyingLevel(), 2);
  EXPECT_EQ(progress.GetCurrentStudy().Exam, 80);
}

TEST_F(MathLevels, MergeTheCountsOfScenes) {
  auto& scenes = MathSceneProgressService::getInstance();
  scenes.UpdateProgressForScene(3, "scene_2", 5, 2);
  scenes.UpdateProgressForScene(3, "scene_2", 6, 1);
  EXPECT_EQ(scenes.GetProgress(3, "scene_2")->finish_num, 2);
  scenes.CompareCloudProgress({{1, 3, "scene_2", 9, 4}, {1, 4, "scene_1", 3, 3}});
  AwaitAll();
  MathSceneProgressService::DestoryInstance();
  auto& stored = MathSceneProgressService::getInstance();
  ASSERT_EQ(stored.GetList().size(), 2u);
  EXPECT_EQ(stored.GetProgress(3, "scene_2")->finish_num, 4);
  EXPECT_EQ(stored.GetProgress(3, "scene_2")->total_num, 6);
}

TEST_F(MathLevels, HaveAGamePackageAndAVideoPackage) {
  auto listed = JsonHelper::getListForJson<Value>(
      R"([{"res_id": "71", "scene_id": 7, "type": "Video", "ver": "1.0"}, {"res_id": "72", "scene_id": 7, "type": "video"}])");
  std::vector<MathLevelResInfo> records(2);
  for (int i : {0, 1}) records[i].JsonMap((*listed)[i]);
  auto& packages = MathLevelResService::getInstance();
  packages.UpdateList(records);
  EXPECT_EQ(packages.GetResInfo(7, LevelResType::Game)->ResId, "71");
  EXPECT_EQ(packages.GetResInfo(7, LevelResType::Video)->ResId, "72");
  EXPECT_TRUE(packages.GetDllFilePath(7).ends_with("math/Math_Game/Item7/Game/dll/ZefProject.dll"));
  EXPECT_TRUE(MathSingleResService::getInstance().GetItemPath(0).ends_with("math/Math_SingleModule/"));
}

}  // namespace
}  // namespace sprout
