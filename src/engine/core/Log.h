#pragma once
// The log. Each line has a severity (LogKind). It is written to the standard error stream, kept for tools and
// passed to the listeners.
#include <fmt/format.h>

#include <functional>
#include <string>

namespace sprout {

enum class LogKind { Info, Warning, Error, Exception };

struct LogLine {
  LogKind kind;
  std::string text;
  std::string trace;  // the object, component or task that logged the line
};

// Writes a line to the log, from any thread. Listeners run on the main thread, at once or at the start of the
// next frame.
void WriteLog(LogKind kind, std::string text, std::string trace = {});

template <class... A>
void LogInfo(fmt::format_string<A...> form, A&&... a) {
  WriteLog(LogKind::Info, fmt::format(form, std::forward<A>(a)...));
}
template <class... A>
void LogWarning(fmt::format_string<A...> form, A&&... a) {
  WriteLog(LogKind::Warning, fmt::format(form, std::forward<A>(a)...));
}
template <class... A>
void LogError(fmt::format_string<A...> form, A&&... a) {
  WriteLog(LogKind::Error, fmt::format(form, std::forward<A>(a)...));
}

// Logs a text only once in a run, so that a missing picture doesn't fill the log with a line for each frame.
void LogOnce(LogKind kind, std::string text);

// Logs the exception that is being handled, with its origin. Call it in a catch block.
void LogException(std::string origin);

// Sets the application's log listener in place of the former one. Returns a token that identifies the
// listener when it is removed.
int SetLogListener(std::function<void(const LogLine&)> listener);
void ClearLogListener(int token);

// For tools and tests: adds a watcher that sees every line, besides the application's listener.
void WatchLog(std::function<void(const LogLine&)> watcher);
void SetLogLevel(LogKind least);  // ignores all log lines below this severity
void DeliverLog();  // passes log lines from other threads to the listeners; called in each frame

}  // namespace sprout
