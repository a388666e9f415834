#include "engine/draw/Camera.h"
#include "engine/draw/Drawing.h"
#include "engine/draw/Window.h"
#include "engine/files/Bundles.h"
#include "engine/scene/Template.h"
#include "engine/skeleton/Armature.h"
#include "tests/platform/TestDevice.h"
#include "ui/animation/AnimatorLite.h"
#include "writing/characters/OtherSetting.h"
#include "writing/characters/WriteController.h"

namespace sprout {
namespace {

// A figure's states: those that go on to another one name it.
using States = std::vector<std::pair<std::string, std::string>>;
struct RewardCase {
  AnimType type;
  std::string first;
  States states;
};
const RewardCase rewards[] = {
    {AnimType::new_EatFoodAndChangeColor,
     "g_idle",
     {{"g_idle", ""},       {"g_write", ""},         {"y_idle", ""},          {"y_write", ""},
      {"b_idle", ""},       {"b_write", ""},         {"p_idle", ""},          {"p_write", ""},
      {"g_y", "y_prepare"}, {"g_b", "b_prepare"},    {"g_p", "p_prepare"},    {"y_b", "b_prepare"},
      {"y_p", "p_prepare"}, {"b_y", "y_prepare"},    {"b_p", "p_prepare"},    {"p_y", "y_prepare"},
      {"p_b", "b_prepare"}, {"y_prepare", "y_idle"}, {"b_prepare", "b_idle"}, {"p_prepare", "p_idle"}}},
    {AnimType::new_BeatBalloon,
     "",
     {{"p_appear", "p_idle"},
      {"y_appear", "y_idle"},
      {"p_idle", ""},
      {"y_idle", ""},
      {"p_write", ""},
      {"y_write", ""},
      {"1", "p_idle"},
      {"2", "y_idle"},
      {"3", "over"},
      {"over", ""}}},
    {AnimType::new_Bath, "idle", {{"idle", ""}, {"1", ""}, {"2", ""}, {"wash", "over"}, {"over", ""}}},
    {AnimType::new_Drink,
     "",
     {{"kiwi_idle", ""},
      {"w_idle", ""},
      {"o_idle", ""},
      {"kiwi_write", ""},
      {"w_write", ""},
      {"o_write", ""},
      {"kiwi_eat", "o_idle"},
      {"w_eat", "o_idle"},
      {"o_eat", ""}}},
};

}  // namespace

// In the application's own writing scene.
class RewardsTest : public DeviceTest {
 protected:
  void SetUp() override {
    paintEvery = 1000;
    World::Clear();
    Folders::Set("build/assets", folder / "data");
    ASSERT_TRUE(Window::Open({.title = "test", .width = 400, .height = 200, .visible = false}));
    auto strokes = Bundle::Open("build/assets/Res/Levels/Item1/Write/resource_android/writeresources");
    ASSERT_TRUE(strokes);
    Bundle::SetCurrent(*strokes);
    Object::Create("Main Camera")->Add<Camera>();
  }
  void TearDown() override {
    paintEvery = 1;
    World::Clear();
    RunFrame(0.02);
    Bundle::SetCurrent(nullptr);
  }
  static void Run(double seconds) {
    for (double since = 0; since < seconds; since += 0.05) RunFrame(0.05);
  }
  template <class Done>
  static bool Happens(Done done) {
    for (int i = 0; i < 100 && !done(); ++i) Run(0.1);
    return done();
  }
};

TEST_F(RewardsTest, BeginAgainOnceAndThenEndTheLesson) {
  for (const RewardCase& reward : rewards) {
    SCOPED_TRACE(int(reward.type));
    Object* scene = Create("Lessons/Write");
    auto* setting = scene->GetBelow<OtherSetting>();
    auto* machine = scene->GetBelow<AnimatorLite>();
    setting->animType = reward.type;
    machine->defaultState = reward.first;
    machine->animatorLiteStates.clear();
    for (auto& [state, next] : reward.states) {
      AnimatorLite::AnimatorLiteState made{state, "eat", false, {}, {}, {}};
      if (!next.empty()) made.transitions.push_back({next, {}, {}});
      machine->animatorLiteStates.push_back(made);
    }
    Run(1);
    auto* controller = setting->controller.get();
    ASSERT_EQ(controller->Strokes(), 4);

    for (int round = 1; round <= 2; ++round) {
      ASSERT_EQ(controller->threeTimesCount, round);
      for (int stroke = 1; stroke <= 4; ++stroke) {
        Run(1);
        EXPECT_EQ(controller->threeTimesCount, round) << "it waits for the last stroke";
        setting->PlayAnim(round - 1);
      }
      if (round == 1) EXPECT_TRUE(Happens([&] { return controller->threeTimesCount == 2; }));
    }
    EXPECT_TRUE(Happens([] { return FindObject("LevelModuleOver(Clone)"); }));
    EXPECT_EQ(controller->threeTimesCount, 2) << "twice is enough";
    Destroy(FindObject("LevelModuleOver(Clone)"));
    Destroy(scene);
    Run(0.1);
  }
}

}  // namespace sprout
