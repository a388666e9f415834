/*
 * Lets time pass and checks where tweens and animation states have moved an object by then. Both
 * report through a listener component, which collects the texts it receives, so a missing,
 * repeated or replaced report is visible. Most checks allow some tolerance because time advances
 * in whole frames.
 */
#include <gtest/gtest.h>

#include "engine/core/World.h"
#include "engine/motion/Animator.h"
#include "engine/motion/Tween.h"
#include "tests/Waiting.h"

namespace sprout {

class MotionListener : public Component {
 public:
  void TweenOncomplete(std::string text) { heard += text + " "; }
  std::string heard;
};
// Makes the method callable by name, as the animation event below needs.
DESCRIBE(MotionListener, Method(TweenOncomplete));

struct MotionTest : testing::Test {
  Object* object = Object::Create("star");
  MotionListener* listener = object->Add<MotionListener>();
  void TearDown() override {
    World::Clear();
    // The time scale is shared by the whole program, so a paused test must not affect the next
    // one.
    Time::SetScale(1);
  }
};

TEST_F(MotionTest, EveryEasingFunctionReachesItsEnd) {
  for (auto& [name, ease] : EnumNames<Ease>::All) {
    EXPECT_NEAR(Eased(ease, 0), 0, 1e-3) << name;
    // Punch swings out and returns to its start.
    EXPECT_NEAR(Eased(ease, 1), ease == Ease::Punch ? 0 : 1, 1e-3) << name;
  }
  EXPECT_EQ(Eased(Ease::InOutQuad, 0.25f), 0.125f);
  // Fixes the numbers of the values, so inserting one before them would be noticed.
  EXPECT_EQ(static_cast<int>(Ease::Linear), 21);
  EXPECT_EQ(static_cast<int>(Ease::Punch), 32);
}

TEST_F(MotionTest, MovesByTimeOrSpeedAndReportsItsEnd) {
  MoveTo(object, {9, 0}, {.time = 9, .ease = Ease::Linear, .text = "replaced"});
  // Replaces the first move, whose text is never heard. A distance of 4 at speed 4 takes 1 second,
  // so the object is at 2 after half of it.
  MoveTo(object, {4, 0}, {.speed = 4, .ease = Ease::Linear, .target = object, .text = "there"});
  Pass(0.5);
  EXPECT_NEAR(object->Position().x, 2, 0.1);
  object->SetActive(false);
  Pass(1);
  EXPECT_NEAR(object->Position().x, 2, 0.1);
  object->SetActive(true);
  Time::SetScale(0);
  Pass(1);
  EXPECT_NEAR(object->Position().x, 2, 0.1);
  Time::SetScale(1);
  // Together with the first 0.5 seconds this passes the end. The time spent inactive or at scale 0
  // did not count.
  Pass(0.6);
  EXPECT_EQ(object->Position().x, 4);
  EXPECT_EQ(listener->heard, "there ");
  EXPECT_FALSE(IsMoving(object));
  FadeTo(object, 0, {.time = 0.1f});
  // The fade is still running, and must end without touching the destroyed object.
  Destroy(object);
  Pass(0.2);
}

TEST_F(MotionTest, StatesFollowEachOtherAndProgressContinuesAboveOne) {
  auto* animator = object->Add<Animator>();
  auto track = [](Value from, Value to) {
    Record fields;
    fields["at"] = Value::List{Value::List{0, from}, Value::List{0.5, to, "Linear"}};
    return std::map<std::string, Record>{{".", fields}};
  };
  animator->states["open"] = {.length = 0.5f,
                              .next = "idle",
                              .tracks = track(Value::List{0, 0}, Value::List{2, 0}),
                              .events = {Value(Value::List{0.2, "MotionListener.TweenOncomplete", "event"})}};
  animator->states["idle"] = {
      .length = 0.1f, .loop = true, .changes = {{"shut", "Pressed", {}}}, .tracks = {}, .events = {}};
  animator->states["shut"] = {.length = 0.2f, .tracks = {}, .events = {}};
  animator->Play("nothing");
  animator->Play("open");
  EXPECT_EQ(animator->Length(), 0.5f);
  // At 0.26 of 0.5 seconds the object is about halfway to 2, and the event at 0.2 has been sent
  // once.
  Pass(0.26);
  EXPECT_NEAR(object->LocalPosition().x, 1, 0.1);
  EXPECT_EQ(listener->heard, "event ");
  Pass(0.3);
  EXPECT_EQ(animator->StateName(), "idle");
  Pass(0.4);
  // The loop takes 0.1 seconds, so the share has grown to about 4 and does not start again from 0.
  EXPECT_GT(animator->Share(), 3);
  animator->SetTrigger("Pressed");
  Pass(0.02);
  EXPECT_EQ(animator->StateName(), "shut");
  Pass(1);
  // This state has no successor and does not loop, yet its share goes on growing beyond 1.
  EXPECT_EQ(animator->StateName(), "shut");
  EXPECT_GT(animator->Share(), 1);
}

}  // namespace sprout
