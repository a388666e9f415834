#include "engine/core/Log.h"

#include <gtest/gtest.h>

#include <thread>

namespace sprout {
namespace {

TEST(Log, KeepsLinesOfOtherThreadsForTheMainThread) {
  std::vector<std::string> lines;
  // Run alone, this test shows that the first thread that logs need not be the main thread.
  std::thread([] { LogWarning("by a worker"); }).join();
  const int listener = SetLogListener([&](const LogLine& line) { lines.push_back(line.text); });
  LogWarning("by the main thread");
  EXPECT_EQ(lines, std::vector<std::string>{"by the main thread"});
  DeliverLog();
  ClearLogListener(listener);
  EXPECT_EQ(lines.back(), "by a worker");
}

}  // namespace
}  // namespace sprout
