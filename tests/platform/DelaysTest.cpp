/*
 * Checks the helpers that run an action after a delay or at the end of a scene. Each action
 * appends its letter to one string, which thus shows what ran and in which order, while Pass lets
 * time go by. Delays belong to the active scene, so the fixture makes one before each test.
 */
#include "platform/Delays.h"

#include <gtest/gtest.h>

#include "engine/core/World.h"
#include "tests/Waiting.h"

namespace sprout {
namespace {

struct DelaysTest : testing::Test {
  DelaysTest() { World::SetActive(World::Add("scene")); }
  // The actions hold a pointer to the fixture, so pending ones must end while `done` still exists.
  ~DelaysTest() override {
    CorotinueEvent::StopAll();
    World::Clear();
  }
  std::string done;
  Action Write(char letter) {
    return [this, letter] { done += letter; };
  }
};

}  // namespace

TEST_F(DelaysTest, RunLaterUnlessCancelled) {
  ActionEvent::Run(Write('a'), 0);
  Action cancel = ActionEvent::Run(Write('b'), 0.2f);
  ActionEvent::Run(Write('c'), 0.3f);
  EXPECT_EQ(done, "");
  Pass(0.1);
  EXPECT_EQ(done, "a");
  cancel();
  Pass(1);
  // Cancelling twice, even after the time of the delay has passed, has no effect.
  cancel();
  EXPECT_EQ(done, "ac");
}

TEST_F(DelaysTest, EndWithTheirScene) {
  ActionEvent::Run(Write('a'), 1);
  AsyncEvent::Create(Write('b'), 1);
  CorotinueEvent::Run("name", Write('c'), 1);
  DestroyDelegate::CreateDelegate(Write('d'));
  DestroyDelegate::CreateDelegate(Write('e'));
  Scene* old = World::Active();
  World::SetActive(World::Add("next"));
  // The waiting 'a', 'b' and 'c' are dropped with the scene, and the delegates 'd' and 'e' run in
  // the order in which they were created.
  World::Remove(old);
  Pass(2);
  EXPECT_EQ(done, "de");
  CorotinueEvent::Run("name", Write('f'), 0);  // the name of the earlier delay is still in use
  // Stopping by name makes the name usable again, so 'g' runs, but 'f' does not.
  CorotinueEvent::StopByKey("name");
  CorotinueEvent::Run("name", Write('g'), 0);
  Pass(1);
  EXPECT_EQ(done, "deg");
}

TEST_F(DelaysTest, RunAtOnceWhenDisposedAndMayBeEmpty) {
  int errors = 0;
  const int listener = SetLogListener([&](const LogLine& line) { errors += line.kind >= LogKind::Error; });
  ActionEvent::Run({}, 0);
  ActionEvent::Run({}, 1);
  EXPECT_TRUE(FindObject("ActionEvent/task2"));
  AsyncEvent::Create({}, 0);
  AsyncEvent::Create(Write('a'), 20);
  Pass(21);
  // The listener refers to a local variable and must not outlive this test.
  ClearLogListener(listener);
  EXPECT_EQ(done, "a");
  EXPECT_EQ(errors, 0);
  EXPECT_FALSE(FindObject("ActionEvent"));
}

TEST_F(DelaysTest, AShorterDelayReplacesALongerOne) {
  AsyncEvent::Create(Write('a'), 30);
  AsyncEvent::Create(Write('b'), 1);
  // Waits beyond 30 to show that 'a' was dropped and is not merely late.
  Pass(31);
  EXPECT_EQ(done, "b");
  AsyncEvent::Create(Write('c'), 30);
  Pass(31);
  EXPECT_EQ(done, "bc");
}

}  // namespace sprout
