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
  int fewest = INT_MAX;  // a busy machine may stop this thread before it stands in line
  for (int i = 0; i < 10; ++i) {
    const int before = done;
    line.Do([&] { fewest = std::min(fewest, done - before); });
  }
  ends = true;
  greedy.join();
  EXPECT_LE(fewest, 2);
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
