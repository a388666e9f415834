#pragma once
// A thread pool that runs at most eight jobs at a time and returns their results to the main thread.
#include <functional>
#include <memory>
#include <utility>

namespace sprout {

// Runs `job` on a worker and then `then` on the main thread, at the start of a frame.
void RunOnWorker(std::function<void()> job, std::function<void()> then = {});
// Runs `job` on a worker and passes its result to `then` on the main thread.
template <class Job, class Then>
void Work(Job job, Then then) {
  using Answer = decltype(job());
  auto answer = std::make_shared<std::unique_ptr<Answer>>();
  RunOnWorker([answer, job = std::move(job)]() mutable { *answer = std::make_unique<Answer>(job()); },
              [answer, then = std::move(then)]() mutable {
                if (*answer) then(std::move(**answer));
              });
}

// Runs an action on the main thread, at the start of the next frame. May be called from any thread.
void RunOnMain(std::function<void()> action);
void RunMainQueue();   // runs the actions that were passed to RunOnMain; called in each frame
bool IsWorker();       // true if the current thread is one of the pool's workers
int RunningJobs();     // the number of jobs whose result has not been delivered yet
void FinishWorkers();  // waits for all jobs; called at the end of the program

}  // namespace sprout
