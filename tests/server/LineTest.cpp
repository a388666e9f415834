#include "server/Line.h"

#include <atomic>
#include <thread>

namespace sprout::server {
namespace {

TEST(Line, LetsNobodyOvertake) {
  Line line;
  std::atomic<int> done = 0;
  std::atomic<bool> ends = false;
  std::thread greedy([&] {
    while (!ends) line.Do([&] { std::this_thread::sleep_for(std::chrono::microseconds(++done % 100)); });
  });
  std::vector<int> overtaken(21);
  for (int& count : overtaken) {
    int before = done;
    while (done == before) std::this_thread::yield();
    before = done;  // with the job under way
    line.Do([&] { count = done - before; });
  }
  ends = true;
  greedy.join();
  // A busy machine may stop this thread now and then before it stands in line.
  std::ranges::nth_element(overtaken, overtaken.begin() + 10);
  EXPECT_EQ(overtaken[10], 0);
}

TEST(Line, HandsErrorsToTheirOwnCaller) {
  Line line;
  EXPECT_THROW(line.Do([] { throw std::runtime_error("broken"); }), std::runtime_error);
  bool isDone = false;
  line.Do([&] { isDone = true; });
  EXPECT_TRUE(isDone);
}

}  // namespace
}  // namespace sprout::server
