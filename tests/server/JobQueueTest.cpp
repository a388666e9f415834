#include "server/JobQueue.h"

#include <atomic>
#include <thread>

namespace sprout::server {
namespace {

TEST(JobQueue, RunsJobsInTheOrderOfTheirArrival) {
  JobQueue jobs;
  std::atomic<int> done = 0;
  std::atomic<bool> ends = false;
  std::thread greedy([&] {
    while (!ends) jobs.Do([&] { std::this_thread::sleep_for(std::chrono::microseconds(++done % 100)); });
  });
  std::vector<int> overtaken(21);
  for (int& count : overtaken) {
    int before = done;
    while (done == before) std::this_thread::yield();
    before = done;  // counts the job that is running, too
    jobs.Do([&] { count = done - before; });
  }
  ends = true;
  greedy.join();
  // On a busy machine, this thread may sometimes be stopped before it joins the line.
  std::ranges::nth_element(overtaken, overtaken.begin() + 10);
  EXPECT_EQ(overtaken[10], 0);
}

TEST(JobQueue, PassesExceptionsToTheCaller) {
  JobQueue jobs;
  EXPECT_THROW(jobs.Do([] { throw std::runtime_error("broken"); }), std::runtime_error);
  bool isDone = false;
  jobs.Do([&] { isDone = true; });
  EXPECT_TRUE(isDone);
}

}  // namespace
}  // namespace sprout::server
