#pragma once
// Coroutines. A task function returns Task and takes its arguments by value. It must not be a lambda with
// captures:
//
//   Task Greet(Ref<Text> label, std::string name) {
//     co_await Seconds{0.5};
//     label->SetText("你好 " + name);
//   }
//   StartTask(Greet(label, name));   // in a component; runs at once up to its first wait
//
// When the component's object is destroyed or deactivated, the task is cancelled and its local variables are
// destroyed. A task may destroy its own object; it then still runs up to its next wait.
#include <coroutine>
#include <exception>
#include <functional>
#include <memory>
#include <optional>
#include <string>
#include <utility>

#include "engine/core/Frame.h"

namespace sprout {

struct Runner;

class [[nodiscard]] Task {
 public:
  struct promise_type;
  using Frame = std::coroutine_handle<promise_type>;
  struct promise_type {
    Runner* runner = nullptr;
    Frame parent{};
    std::exception_ptr error;
    Task get_return_object() { return Task(Frame::from_promise(*this)); }
    std::suspend_always initial_suspend() noexcept { return {}; }
    std::suspend_always final_suspend() noexcept { return {}; }
    void return_void() {}
    void unhandled_exception() { error = std::current_exception(); }
  };

  explicit Task(Frame frame) : frame(frame) {}
  Task(Task&& other) noexcept : frame(std::exchange(other.frame, {})) {}
  ~Task() {
    if (frame) frame.destroy();
  }

  bool await_ready() const noexcept { return false; }
  // Pauses the waiting task until the awaited one has ended.
  void await_suspend(Frame waiting) noexcept;
  void await_resume() {
    if (frame.promise().error) std::rethrow_exception(frame.promise().error);
  }

  Frame frame;
};

// A running task. Dropping the handle doesn't stop the task.
class TaskHandle {
 public:
  void Stop();
  bool IsRunning() const;
  std::weak_ptr<Runner> runner;
};

// Starts a task that belongs to no component, so it continues when the scene changes. Requests to a server
// use it, for example, so that each of them gets its reply.
TaskHandle StartGlobalTask(Task task, std::string origin = "global task");

// The base of everything that a task can await.
struct Wait {
  bool await_ready() const noexcept { return false; }
  void await_resume() const noexcept {}
};
struct NextFrame : Wait {
  void await_suspend(Task::Frame frame) const;
};
struct Seconds : Wait {  // pauses a task for some seconds of game time; 0 means until the next frame
  double seconds;
  explicit Seconds(double seconds) : seconds(seconds) {}
  void await_suspend(Task::Frame frame) const;
};
struct RealSeconds : Wait {
  double seconds;
  explicit RealSeconds(double seconds) : seconds(seconds) {}
  void await_suspend(Task::Frame frame) const;
};
struct EndOfFrame : Wait {
  void await_suspend(Task::Frame frame) const;
};  // pauses a task until the frame's picture is finished
struct Until : Wait {  // pauses a task until a condition holds, which is checked once a frame
  std::function<bool()> condition;
  explicit Until(std::function<bool()> condition) : condition(std::move(condition)) {}
  void await_suspend(Task::Frame frame) const;
};

// Returns a function that wakes a waiting task. The task then continues in the next frame.
std::function<void()> ResumeLater(Task::Frame frame);
// A callback that a task waits for. It can be passed wherever a function is expected:
//   Awaited<WebReply> answer;
//   Send(request, answer);
//   WebReply reply = co_await answer;
template <class T>
class Awaited {
 public:
  void operator()(T value) const {
    if (state->value) return;  // only the first call of the callback counts
    state->value = std::move(value);
    if (state->resume) state->resume();
  }
  bool await_ready() const noexcept { return state->value.has_value(); }
  void await_suspend(Task::Frame frame) const { state->resume = ResumeLater(frame); }
  T await_resume() const { return std::move(*state->value); }

 private:
  struct State {
    std::optional<T> value;
    std::function<void()> resume;
  };
  std::shared_ptr<State> state = std::make_shared<State>();
};

}  // namespace sprout
