#pragma once
// A thread pool: at most eight jobs at a time, whose results return to the main thread.
#include <functional>
#include <memory>
#include <utility>

namespace sprout {

// Runs `job` on a worker and then `then` on the main thread, at the start of a frame.
void RunOnWorker(std::function<void()> job, std::function<void()> then = {});
// The job's result goes to `then`.
template <class Job, class Then>
void Work(Job job, Then then) {
  using Answer = decltype(job());
  auto answer = std::make_shared<std::unique_ptr<Answer>>();
  RunOnWorker([answer, job = std::move(job)]() mutable { *answer = std::make_unique<Answer>(job()); },
              [answer, then = std::move(then)]() mutable {
                if (*answer) then(std::move(**answer));
              });
}

void RunOnMain(std::function<void()> action);  // from any thread; runs at the start of the next frame
void RunMainQueue();                           // the frame calls it
bool IsWorker();                               // whether the present thread is one of them
int RunningJobs();                             // jobs not yet done, their return included
void FinishWorkers();                          // waits for all of them; at the end of the program

}  // namespace sprout
