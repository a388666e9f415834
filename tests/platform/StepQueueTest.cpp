/*
 * Checks a queue that begins one step at a time and moves on when the step reports. Steps and
 * queue write to one log: a letter when a step begins, a dot when it is stopped, '!' when the
 * queue completes and a message in brackets when it quits. The order of events can therefore be
 * compared as a single text.
 */
#include "platform/StepQueue.h"

#include <gtest/gtest.h>

namespace sprout {
namespace {

struct TestStep : QueueStep {
  TestStep(std::string& log, char name, bool atOnce, bool skippable)
      : QueueStep(skippable), log(log), name(name), atOnce(atOnce) {}
  void Begin() override {
    log += name;
    // Reports from within Begin, so the queue goes on to its next step before Start has returned.
    if (atOnce) Complete();
  }
  void Stop() override { log += '.'; }
  std::string& log;
  char name;
  bool atOnce;
};

struct StepQueueTest : testing::Test {
  StepQueueTest() {
    queue->OnQueueComplete.Add([this] { log += '!'; });
    queue->OnQueueQuit.Add([this](std::string message) { log += "[" + message + "]"; });
  }
  std::shared_ptr<TestStep> Add(char name, bool atOnce, bool skippable = false) {
    auto step = std::make_shared<TestStep>(log, name, atOnce, skippable);
    queue->AddStep(step);
    return step;
  }
  // Declared before the queue and so destroyed after it, because the handlers and steps write to
  // it.
  std::string log;
  std::shared_ptr<StepQueue> queue = std::make_shared<StepQueue>();
};

}  // namespace

TEST_F(StepQueueTest, RunsStepsInOrderAndMayEndWithinStart) {
  queue->Start();
  EXPECT_EQ(log, "");  // without steps, no event is sent
  Add('a', true);
  Add('b', true);
  queue->Start();
  EXPECT_EQ(log, "ab!");
  EXPECT_FALSE(queue->IsRuning);
}

TEST_F(StepQueueTest, ContinuesOnlyAfterFailuresThatMayBeSkipped) {
  auto a = Add('a', false, true), b = Add('b', false), c = Add('c', false);
  queue->Start();
  // This step may be skipped, so its failure starts 'b' and its message is not passed on. The
  // failure of 'b' ends the queue, and 'c' does not begin.
  a->Fail("lost");
  EXPECT_EQ(queue->GetCurQueueItem(), b);
  b->Fail("no list");
  EXPECT_EQ(log, "ab[no list]");
  b->Complete();
  a->Fail("late");
  EXPECT_EQ(log, "ab[no list]");  // reports that arrive after the end have no effect
  // A further failure of the step at which the queue ended is still passed on.
  b->Fail("again");
  EXPECT_EQ(log, "ab[no list][again]");
}

TEST_F(StepQueueTest, StaysAliveUntilItsLastStepHasReported) {
  auto a = Add('a', false);
  std::weak_ptr<StepQueue> seen = queue;
  queue->Start();
  // The test gives up its own reference, so the queue must be held elsewhere until the step
  // reports. The weak pointer later shows that no cycle keeps it in memory.
  queue = nullptr;
  a->Complete();
  EXPECT_EQ(log, "a!");
  a = nullptr;
  EXPECT_TRUE(seen.expired());
}

TEST_F(StepQueueTest, StopCancelsAllSteps) {
  auto a = Add('a', false);
  Add('b', false);
  queue->Start();
  queue->Stop();
  a->Complete();
  // Both steps are stopped, even 'b', which had not begun, and the queue quits with an empty
  // message.
  EXPECT_EQ(log, "a..[]");
}

}  // namespace sprout
