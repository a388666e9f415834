/*
 * Checks how many jobs run side by side, on which thread their results arrive and what happens
 * when one throws. Jobs run on worker threads, but their results wait until the main thread
 * collects them, here through FinishWorkers.
 */
#include "engine/core/Workers.h"

#include <gtest/gtest.h>

#include <atomic>
#include <stdexcept>
#include <thread>

namespace sprout {

TEST(Workers, RunEightJobsAndReturnToTheMainThread) {
  FinishWorkers();  // finishes the jobs of earlier tests
  std::atomic<int> present = 0, most = 0;
  int sum = 0;
  for (int i = 1; i <= 20; ++i)
    Work(
        [&, i] {
          int count = ++present;
          // Raises `most` to `count` unless another thread has stored a higher number. A failed
          // exchange loads the current value into `seen`, and the test is repeated.
          for (int seen = most; count > seen && !most.compare_exchange_weak(seen, count);) {
          }
          // At most eight jobs may run at once. Each job waits until eight are running, and then long enough
          // that a ninth would be noticed.
          for (int wait = 0; wait < 5000 && most < 8; ++wait)
            std::this_thread::sleep_for(std::chrono::milliseconds(1));
          std::this_thread::sleep_for(std::chrono::milliseconds(5));
          --present;
          return std::make_unique<int>(i);
        },
        [&, main = std::this_thread::get_id()](std::unique_ptr<int> result) {
          EXPECT_EQ(std::this_thread::get_id(), main);
          sum += *result;
        });
  // Waiting jobs count too, since no more than eight can run.
  EXPECT_EQ(RunningJobs(), 20);
  EXPECT_EQ(sum, 0);
  FinishWorkers();
  // 1 + 2 + ... + 20 = 210, so each result arrived once.
  EXPECT_EQ(sum, 210);
  EXPECT_EQ(most, 8);
}

TEST(Workers, SurviveJobsThatThrow) {
  bool returned = false, gotResult = false;
  // The second action runs even if the job throws. With Work it does not, as there is no result to
  // pass on.
  RunOnWorker([] { throw std::runtime_error("job"); },
              [&] {
                returned = true;
                throw std::runtime_error("result");
              });
  Work([]() -> int { throw std::runtime_error("job"); }, [&](int) { gotResult = true; });
  FinishWorkers();
  EXPECT_TRUE(returned);
  EXPECT_FALSE(gotResult);
  EXPECT_EQ(RunningJobs(), 0);
}

TEST(Workers, MainQueueLeavesNewActionsForTheNextFrame) {
  int runs = 0;
  RunOnMain([&] {
    ++runs;
    RunOnMain([&] { ++runs; });
  });
  RunMainQueue();
  EXPECT_EQ(runs, 1);
  RunMainQueue();
  EXPECT_EQ(runs, 2);
}

}  // namespace sprout
