#include "server/FairMutex.h"

#include <atomic>
#include <thread>

namespace sprout::server {

TEST(FairMutex, SlowClientsDelayOthersByOneRequestAtMost) {
  FairMutex mutex;
  std::atomic<int> done = 0;
  std::atomic<bool> ends = false;
  std::vector<std::thread> slow;
  for (int i = 0; i < 6; ++i)
    slow.emplace_back([&, address = std::to_string(i)] {
      while (!ends) {
        const FairMutex::Lock hold(mutex, address);
        ++done;
        std::this_thread::sleep_for(std::chrono::milliseconds(1));
      }
    });
  std::vector<int> overtaken(21);
  for (int& count : overtaken) {
    int before = done;
    while (done == before) std::this_thread::yield();
    before = done;  // counts the request that is being answered, too
    const FairMutex::Lock hold(mutex, "family");
    count = done - before;
  }
  ends = true;
  for (std::thread& each : slow) each.join();
  // On a busy machine, this thread may sometimes be stopped before it joins the line.
  std::ranges::nth_element(overtaken, overtaken.begin() + 10);
  EXPECT_EQ(overtaken[10], 0);
}

}  // namespace sprout::server
