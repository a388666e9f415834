// The two state machines that play a skeleton's animations.
#include <gtest/gtest.h>

#include "engine/skeleton/Armature.h"
#include "tests/Waiting.h"
#include "tests/ui/animation/TestSkeleton.h"
#include "ui/animation/AnimatorLite.h"
#include "ui/animation/AnimatorLitePlugin.h"
#include "ui/animation/AnimatorMini.h"
#include "ui/animation/AnimatorSystem.h"

namespace sprout {
namespace {

// Each test starts from an empty world and its own copy of the skeleton. TearDown destroys the
// world before it empties the skeleton store, so no armature is left when its data goes. Events
// are noted in one text, with + for a start and - for an end, so a single comparison checks both
// what came and in which order.
class MachinesTest : public testing::Test {
 protected:
  void SetUp() override {
    World::Clear();
    AddTestSkeleton();
  }
  void TearDown() override {
    World::Clear();
    SkeletonStore::Shared().Clear();
  }
  Action Note(std::string word) {
    return [this, word] { heard += word + " "; };
  }
  std::string Heard() { return std::exchange(heard, {}); }
  std::string heard;
};

class AnimatorLiteTest : public MachinesTest {
 protected:
  using Lite = AnimatorLite;
  using Mode = Lite::AnimatorConditionMode;
  using Type = Lite::ParameterType;
  // Only idle loops and has ways out. Jump and fly both play motion 2 and have no transitions, so
  // a machine that reaches one of them stays there until Play is called.
  Lite* Make(std::vector<Lite::AnimatorLiteTransitions> fromIdle) {
    Armature* armature = SkeletonStore::Shared().Build("a", "s");
    auto* lite = armature->object->Add<Lite>();
    lite->anim = armature;
    // The order counts, since tests address parameters by index: 0 is i, 1 is f, and SetInteger(2,
    // 1) meets the bool b.
    lite->parameters = {{"i", Type::Int}, {"f", Type::Float}, {"b", Type::Bool}, {"t", Type::Trigger}};
    lite->animatorLiteStates = {
        {.state = "idle", .motion = "1", .isLooping = true, .transitions = std::move(fromIdle)},
        {.state = "jump", .motion = "2"},
        {.state = "fly", .motion = "2"}};
    lite->defaultState = "idle";
    for (auto state : {"idle", "jump", "fly"}) {
      lite->AddListener(state, false, Note(std::string("+") + state));
      lite->AddListener(state, true, Note(std::string("-") + state));
    }
    return lite;
  }
};

TEST_F(AnimatorLiteTest, TakesTheFirstTransitionWhoseConditionsHold) {
  struct Case {
    std::vector<Lite::AnimatorLiteConditions> conditions;
    int value;
    bool holds;
  };
  // The threshold stands on the left of the comparison: Greater with 3 holds for 2 because 3 > 2,
  // and fails for 3. A condition on a missing parameter is passed over, but a list with nothing
  // else in it does not hold, while an empty list does. Equals fails for a float even at 2 against
  // 2.
  for (auto& [conditions, value, holds] : std::vector<Case>{
           {{{"i", Mode::Greater, 3}}, 2, true},
           {{{"i", Mode::Greater, 3}}, 3, false},
           {{{"i", Mode::Less, 3}}, 4, true},
           {{{"i", Mode::Equals, 4}}, 4, true},
           {{{"i", Mode::NotEqual, 4}}, 4, false},
           {{{"f", Mode::Greater, 3}}, 2, true},
           {{{"f", Mode::Equals, 2}}, 2, false},
           {{{"b", Mode::If}}, 1, true},
           {{{"b", Mode::IfNot}}, 1, false},
           {{{"b", Mode::IfNot}}, 0, true},
           {{{"t", Mode::If}}, 1, false},
           {{{"missing", Mode::If}}, 1, false},
           {{{"missing", Mode::If}, {"b", Mode::If}}, 1, true},
           {{{"i", Mode::Less, 3}, {"b", Mode::If}}, 1, false},
           {{}, 0, true},
       }) {
    // Fly has no conditions, so it catches the cases in which jump is refused.
    auto* lite = Make({{"jump", conditions, {}}, {"fly", {}, {}}});
    Pass(0.1);
    lite->parameters[0].m_DefaultInt = value;
    lite->parameters[1].m_DefaultFloat = static_cast<float>(value);
    // This comes last because SetBool makes the machine look for its next state at once; the state
    // is read below without another frame.
    lite->SetBool("b", value);
    EXPECT_EQ(lite->CurrentState(), holds ? "jump" : "fly") << conditions.size() << " " << value;
    World::Clear();
  }
}

TEST_F(AnimatorLiteTest, ReportsTheStartAndEndOfStates) {
  auto* lite = Make({{"jump", {{"b", Mode::If}}, {}}});
  RunFrame(0);
  EXPECT_EQ(Heard(), "") << "it begins one frame after its start";
  RunFrame(0);
  EXPECT_EQ(Heard(), "+idle ");
  Pass(2.5);
  EXPECT_EQ(Heard(), "-idle ") << "once, though it goes on in a loop";
  EXPECT_EQ(lite->anim->CurrentAnimation(), "1");

  lite->SetBool("b", true);
  EXPECT_EQ(lite->CurrentState(), "jump");
  EXPECT_EQ(lite->anim->CurrentAnimation(), "1") << "it is played with the next frame";
  Pass(0.2);
  EXPECT_EQ(lite->anim->CurrentAnimation(), "2");
  AnimatorLitePluginUtil::Play(lite->object, "fly");
  lite->Play("nothing");
  EXPECT_EQ(lite->CurrentState(), "fly");
  Pass(1);
  EXPECT_EQ(Heard(), "+jump +fly -fly ") << "what was replaced never ends";
  EXPECT_THROW(lite->SetInteger(2, 1), std::invalid_argument);
  EXPECT_NO_THROW(AnimatorLitePluginUtil::Play(nullptr, "fly"));
}

TEST_F(AnimatorLiteTest, WithExitTimeLooksForTheNextStateOnlyAtTheEnd) {
  auto* lite = Make({{"jump", {{"b", Mode::If}}, {}}});
  lite->runMode = Lite::PlayeMode::HaveExitTime;
  Pass(0.5);
  lite->SetBool("b", true);
  // 0.5 + 0.4 = 0.9 seconds is just short of idle's cycle of one second, so the fulfilled
  // condition has to wait. At 1.2 seconds the cycle is over.
  Pass(0.4);
  EXPECT_EQ(lite->CurrentState(), "idle");
  Pass(0.3);
  EXPECT_EQ(lite->CurrentState(), "jump");
}

class AnimatorMiniTest : public MachinesTest {
 protected:
  // States are child objects with a StateLabel, and Way hangs each transition below its state as a
  // further child. Starts are heard through one event that passes the state's name, ends through a
  // listener for each state.
  AnimatorMini* Make() {
    Building building;
    Armature* armature = SkeletonStore::Shared().Build("a", "s");
    auto* mini = armature->object->Add<AnimatorMini>();
    mini->anim = armature;
    mini->parameters = {{"go", MiniParameter::Bool}, {"count", MiniParameter::Int}};
    for (auto [name, motion] : {std::pair{"idle", 1}, {"jump", 2}}) {
      auto* state = Object::Create(name, mini->object)->Add<StateLabel>();
      state->motion = motion;
      state->loop = true;
      mini->AddListener(name, true, Note(std::string("-") + name));
    }
    mini->onAnimationStart.Add([this](std::string state, Action) { heard += "+" + state + " "; });
    return mini;
  }
  // The default field asks for parameter 0, go, to be true: condition is an index into the
  // parameters.
  static ConditionLabel* Way(AnimatorMini* from, const char* state, std::string to, bool atTheEnd,
                             std::vector<ConditionField> fields = {{.condition = 0, .bool_value = true}}) {
    auto* label = Object::Create("way", from->object->Child(state))->Add<ConditionLabel>();
    label->next_tag = std::move(to);
    label->HasExitTime = atTheEnd;
    label->_fields = std::move(fields);
    return label;
  }
};

TEST_F(AnimatorMiniTest, LeavesAStateAtTheEndOfACycle) {
  AnimatorMini* mini = Make();
  Way(mini, "idle", "jump", true);
  Pass(0.5);
  EXPECT_EQ(Heard(), "+idle ");
  mini->SetBool("go", true);
  Pass(0.4);
  EXPECT_EQ(mini->current_state, "idle");
  Pass(0.2);
  EXPECT_EQ(mini->current_state, "jump");
  EXPECT_EQ(mini->anim->CurrentAnimation(), "2");
  EXPECT_FLOAT_EQ(mini->duration, 0.5f);
  EXPECT_EQ(Heard(), "-idle -idle +jump ") << "after its first cycle, and again when it is left";

  EXPECT_THROW(mini->GetInteger("go"), std::invalid_argument);
  mini->SetInteger("go", 1);
  EXPECT_THROW(mini->ChangeState("nowhere"), std::invalid_argument);
}

TEST_F(AnimatorMiniTest, FollowsImmediateTransitionsWithoutEndlessLoops) {
  AnimatorMini* mini = Make();
  // Here the parameter stands on the left, unlike in AnimatorLite: count is 3 and 3 > 2, so idle
  // is left as soon as it begins.
  Way(mini, "idle", "jump", false, {{.condition = 1, .selection = MiniComparison::Greater, .int_value = 2}});
  mini->SetInteger("count", 3);
  Pass(0.1);
  EXPECT_EQ(mini->current_state, "jump");
  EXPECT_EQ(mini->anim->CurrentAnimation(), "2") << "the state that was left at once doesn't play";
  // The two labels now lead in a circle. The test asks only that Pass returns and that some state
  // is current.
  Way(mini, "jump", "idle", false, {});
  Pass(1);
  EXPECT_FALSE(mini->current_state.empty());
}

TEST_F(AnimatorMiniTest, IsFoundByNameAndACopyGetsANewName) {
  AnimatorMini* bird = Make();
  bird->object->SetName("Bird");
  Object::Create("Bird(1)");
  AnimatorMini* copy = bird;
  // LoadAnimator replaces the pointer it is given with the copy, so bird has to keep the original.
  // Bird and Bird(1) are taken, which makes 2 the first free number.
  AnimatorAttachTools::LoadAnimator(copy);
  EXPECT_EQ(copy->object->Path(), "Tree/Bird(2)");
  auto& system = AnimatorSystem::Of(*bird->object);
  EXPECT_EQ(system.GetName("Bird"), bird);
  Destroy(bird->object);
  Pass(0.1);
  EXPECT_EQ(system.GetAnimatorMinis(), std::vector{copy});
}

}  // namespace
}  // namespace sprout
