/*
 * Checks two ways to move, scale and turn objects over time. TweenUtil gets the game object and a
 * text, and reports to the methods of Hearer, which are described so that they can be found by
 * name. TweenPlugin starts a task that calls a function at its end. Each test clears the world
 * itself, as there is no fixture.
 */
#include <gtest/gtest.h>

#include "tests/Waiting.h"
#include "ui/animation/TweenPlugin.h"
#include "ui/animation/TweenUtil.h"

namespace sprout {

struct Hearer : Component {
  std::string heard;
  void TweenOncomplete(const std::string& text) { heard += text + " "; }
  void TweenOnUpdate(Object* object) { updated = object; }
  Object* updated = nullptr;
};
DESCRIBE(Hearer, Method(TweenOncomplete), Method(TweenOnUpdate));

namespace {

TEST(TweenUtil, PassesTheCallersTextToTheEndMethod) {
  World::Clear();
  Object *card = Object::Create("card"), *other = Object::Create("other");
  auto* hearer = Object::Create("game")->Add<Hearer>();
  Object* game = hearer->object;
  // At speed 8 the 4 units take 4 / 8 = 0.5 seconds, so home is heard before grown.
  TweenUtil::MoveTo(card, game, {4, 0, 0}, 1, 8, "home");
  TweenUtil::ScaleBy(card, game, {2, 2, 1}, 0.8f, 0, "grown");
  TweenUtil::MoveFrom(other, game, {2, 0, 0}, 1, 0, "there");
  TweenUtil::ValueTo(other, game, 0, 1, 0.3f, "counted");
  Pass(0.5, 0.05);
  EXPECT_EQ(hearer->heard, "counted home ") << "the speed decides instead of the time";
  EXPECT_EQ(hearer->updated, other);
  EXPECT_NEAR(other->Position().x, 1, 1e-4f);
  Pass(0.6, 0.05);
  EXPECT_EQ(hearer->heard, "counted home grown there ");
  EXPECT_EQ(card->LocalScale().x, 2);

  card->SetLocalRotation(350);
  // Halfway from 350 to 10 lies 360 by the short way and 180 by the long one; std::remainder turns
  // 360 into 0.
  TweenUtil::RotateTo(card, game, {0, 0, 10}, 1);
  Pass(0.5, 0.05);
  EXPECT_NEAR(std::remainder(card->Rotation(), 360.f), 0, 1e-3f) << "by the shorter way";
  World::Clear();
}

TEST(TweenPlugin, CallsBackByTheClock) {
  World::Clear();
  Object* card = Object::Create("card");
  int calls = 0;
  auto count = [&] { ++calls; };
  TweenPlugin::TweenMoveTo(card, {1, 0}, 0.5f, count);
  Time::SetScale(0);
  Pass(1, 0.05);
  EXPECT_EQ(calls, 0);
  Time::SetScale(1);
  Pass(0.6, 0.05);
  EXPECT_EQ(calls, 1);
  EXPECT_FALSE(card->Get<_ResumableTaskAdaptor>());
  TaskHandle task = TweenPlugin::TweenScaleTo(card, {2, 2, 2}, 0.5f, count);
  TweenPlugin::TweenStop(card, task);
  Pass(0.6, 0.05);
  EXPECT_EQ(calls, 1);
  EXPECT_EQ(card->LocalScale().x, 1);
  World::Clear();
}

}  // namespace
}  // namespace sprout
