#include "engine/core/Log.h"

#include <cstdio>
#include <mutex>
#include <thread>
#include <unordered_set>
#include <vector>

namespace sprout {
namespace {
struct LogState {
  std::mutex lock;
  std::vector<LogLine> waiting;  // log lines from other threads that were not delivered yet
  std::function<void(const LogLine&)> listener;
  std::vector<std::function<void(const LogLine&)>> watchers;
  std::unordered_set<std::string> once;
  LogKind least = LogKind::Info;
  int token = 0;
  bool delivering = false;
  std::thread::id mainThread = std::this_thread::get_id();
};
LogState& state() {
  // The log's state is never destroyed, because destructors may log until the very end.
  static LogState& one = *new LogState;
  return one;
}
// Creates the state when the program starts, because the thread that creates it counts as the main thread.
[[maybe_unused]] const LogState& atStart = state();

// Passes a line to the listener and the watchers. Lines that the listener logs itself go only to the
// watchers, because they would start an endless chain.
void Deliver(const LogLine& line) {
  LogState& log = state();
  for (auto& watcher : log.watchers) watcher(line);
  if (!log.listener || log.delivering) return;
  log.delivering = true;
  auto listener = log.listener;
  try {
    listener(line);
  } catch (...) {
  }
  log.delivering = false;
}
}  // namespace

void WriteLog(LogKind kind, std::string text, std::string trace) {
  LogState& log = state();
  {
    std::lock_guard guard(log.lock);
    if (kind < log.least) return;
    static constexpr const char* Marks[] = {"", "warning: ", "error: ", "exception: "};
    std::fprintf(stderr, "%s%s%s%s%s\n", Marks[static_cast<int>(kind)], text.c_str(),
                 trace.empty() ? "" : " [", trace.c_str(), trace.empty() ? "" : "]");
    if (std::this_thread::get_id() != log.mainThread) {
      log.waiting.push_back({kind, std::move(text), std::move(trace)});
      return;
    }
  }
  Deliver({kind, std::move(text), std::move(trace)});
}

void DeliverLog() {
  std::vector<LogLine> lines;
  {
    std::lock_guard guard(state().lock);
    lines.swap(state().waiting);
  }
  for (auto& line : lines) Deliver(line);
}

void LogOnce(LogKind kind, std::string text) {
  {
    std::lock_guard guard(state().lock);
    if (!state().once.insert(text).second) return;
  }
  WriteLog(kind, std::move(text));
}

void LogException(std::string origin) {
  try {
    throw;
  } catch (const std::exception& error) {
    WriteLog(LogKind::Exception, error.what(), std::move(origin));
  } catch (...) {
    WriteLog(LogKind::Exception, "an unknown exception", std::move(origin));
  }
}

int SetLogListener(std::function<void(const LogLine&)> listener) {
  state().listener = std::move(listener);
  return ++state().token;
}
void ClearLogListener(int token) {
  if (token == state().token) state().listener = nullptr;
}
void WatchLog(std::function<void(const LogLine&)> watcher) { state().watchers.push_back(std::move(watcher)); }
void SetLogLevel(LogKind least) { state().least = least; }

}  // namespace sprout
