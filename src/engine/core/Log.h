#pragma once
// The log: lines with a kind, written to the standard error stream, kept for tools and offered to listeners.
#include <fmt/format.h>

#include <functional>
#include <string>

namespace sprout {

enum class LogKind { Info, Warning, Error, Exception };

struct LogLine {
  LogKind kind;
  std::string text;
  std::string trace;  // where it came from: object, component, task
};

// Any thread may write; listeners run on the main thread, at once or at the start of the next frame.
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

// The same text is written once in a run: a missing picture is worth one line, not one a frame.
void LogOnce(LogKind kind, std::string text);

// Logs the exception that is being handled, with its origin. For use in a catch block.
void LogException(std::string origin);

// The application's own listener; a new one replaces the old. Returns a token with which only its owner
// can take it away again.
int SetLogListener(std::function<void(const LogLine&)> listener);
void ClearLogListener(int token);

// For tools and tests: sees every line beside the application's listener.
void WatchLog(std::function<void(const LogLine&)> watcher);
void SetLogLevel(LogKind least);  // lines below it are dropped
void DeliverLog();                // hands lines of other threads to the listeners; the frame calls it

}  // namespace sprout
