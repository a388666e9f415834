/*
 * Runs coroutines as tasks on the frame loop. Starting a task puts its Runner into a global list
 * and steps it at once; a wait then hands a wake-up function to the frame scheduler or to the
 * end-of-frame list, and calling it steps the Runner again. The global list owns the Runners,
 * while wake-ups, handles and components hold weak pointers, so a late wake-up of a freed task
 * does nothing.
 */
#include "engine/core/Task.h"

#include "engine/core/LifeCycle.h"
#include "engine/core/Log.h"
#include "engine/core/Type.h"

namespace sprout {

// Owns a task and resumes its innermost coroutine frame. Frames never resume each other, so that even a
// million finished subtasks don't use up the stack. Stopping only marks the task: it runs on to its next
// wait, and FreeTasks then frees its frames.
struct Runner : std::enable_shared_from_this<Runner> {
  Task root;
  Task::Frame innermost;
  std::string origin;
  bool running = false, stopped = false, waiting = false;

  Runner(Task task, std::string origin)
      : root(std::move(task)), innermost(root.frame), origin(std::move(origin)) {
    innermost.promise().runner = this;
  }
  void Step() {
    if (running || stopped) return;
    running = true;
    waiting = false;
    // A frame gives control back here when it waits, awaits a subtask or ends. If A awaits B, B
    // becomes innermost and the loop resumes it; once B is done, the loop resumes A, whose
    // await_resume rethrows B's error. Only an error that leaves the root is logged.
    while (!waiting && !stopped) {
      innermost.resume();
      if (!innermost.done()) continue;
      if (Task::Frame parent = innermost.promise().parent) {
        innermost = parent;
        continue;
      }
      stopped = true;
      if (innermost.promise().error) {
        try {
          std::rethrow_exception(innermost.promise().error);
        } catch (...) {
          LogException(origin);
        }
      }
    }
    running = false;
  }
};

namespace {
std::vector<std::shared_ptr<Runner>>& runners() {
  static auto& all = *new std::vector<std::shared_ptr<Runner>>;
  return all;
}
std::vector<std::function<void()>>& endOfFrame() {
  static auto& all = *new std::vector<std::function<void()>>;
  return all;
}
std::shared_ptr<Runner> Create(Task task, std::string origin) {
  auto runner = std::make_shared<Runner>(std::move(task), std::move(origin));
  runners().push_back(runner);
  return runner;
}
// Marks the task as waiting and returns the function that wakes it up.
std::function<void()> Sleep(Task::Frame frame) {
  Runner* runner = frame.promise().runner;
  runner->waiting = true;
  return [weak = runner->weak_from_this()] {
    if (auto runner = weak.lock()) runner->Step();
  };
}
}  // namespace

void Task::await_suspend(Frame waiting) noexcept {
  frame.promise().parent = waiting;
  frame.promise().runner = waiting.promise().runner;
  frame.promise().runner->innermost = frame;
}

void NextFrame::await_suspend(Task::Frame frame) const { NextFrameDo(Sleep(frame)); }
void Seconds::await_suspend(Task::Frame frame) const {
  if (seconds > 0) After(seconds, Sleep(frame));
  else NextFrameDo(Sleep(frame));
}
void RealSeconds::await_suspend(Task::Frame frame) const {
  After(seconds, Sleep(frame), nullptr, TimeKind::Real);
}
void EndOfFrame::await_suspend(Task::Frame frame) const { endOfFrame().push_back(Sleep(frame)); }
void Until::await_suspend(Task::Frame frame) const {
  auto ask = [](auto& self, std::function<bool()> condition, std::function<void()> wake,
                std::weak_ptr<Runner> runner) -> void {
    // The first test comes in the next frame, even if the condition already holds.
    NextFrameDo([&self, condition, wake, runner] {
      auto alive = runner.lock();
      if (!alive || alive->stopped) return;
      bool isMet = false;
      try {
        isMet = condition();
      } catch (...) {
        // A catch around the co_await doesn't see this exception; the task just ends.
        alive->stopped = true;
        return LogException(alive->origin);
      }
      if (isMet) wake();
      else self(self, condition, wake, runner);
    });
  };
  // The queued lambdas refer to this closure after the function has returned, so it is never
  // destroyed.
  static auto& again = *new auto(ask);
  again(again, condition, Sleep(frame), frame.promise().runner->weak_from_this());
}
std::function<void()> ResumeLater(Task::Frame frame) {
  // Sleep marks the task as waiting at once; the returned function merely queues the step, so the
  // task never runs inside its caller.
  return [wake = Sleep(frame)] { NextFrameDo(wake); };
}

void TaskHandle::Stop() {
  if (auto found = runner.lock()) found->stopped = true;
}
bool TaskHandle::IsRunning() const {
  auto found = runner.lock();
  return found && !found->stopped;
}

TaskHandle StartGlobalTask(Task task, std::string origin) {
  auto runner = Create(std::move(task), std::move(origin));
  runner->Step();
  return {runner};
}

TaskHandle Component::StartTask(Task task) {
  if (!object || !object->IsActive()) {
    LogWarning("{}: a task cannot start on an inactive object", object ? object->Path() : "no object");
    return {};
  }
  const Type* type = Type::Of(*this);
  auto runner =
      Create(std::move(task), fmt::format("{}: task of {}", object->Path(), type ? type->name : "component"));
  std::erase_if(tasks, [](auto& known) { return known.expired(); });
  // Listed before the first step, so that StopTasks reaches the task even when called from within
  // it.
  tasks.push_back(runner);
  runner->Step();
  return {runner};
}
void Component::StopTasks() {
  for (auto& known : tasks)
    if (auto runner = known.lock()) runner->stopped = true;
  tasks.clear();
}

void FreeTasks() {
  // Ended tasks are first moved out of the list of all tasks, because destroying one may start another.
  std::vector<std::shared_ptr<Runner>> ended;
  std::erase_if(runners(), [&](auto& runner) {
    // A task that was stopped while it runs is kept for a later call, because its frame is still
    // executing.
    if (!runner->stopped || runner->running) return false;
    ended.push_back(std::move(runner));
    return true;
  });
}

static FrameWork endings(Phase::EndOfFrame, 0, [] {
  // The list is swapped out first, so a task that awaits EndOfFrame again while being woken goes
  // into the new list and waits for the next frame.
  for (auto& wake : std::exchange(endOfFrame(), {})) wake();
});

}  // namespace sprout
