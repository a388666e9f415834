/*
 * Runs the queued jobs as a chain: ExcuteAsync sends the first job's background part to a worker,
 * and the step that follows it starts the next job. `isRun` tells whether a chain is going, and
 * `run` tells an old chain from the present one. AddQueue only stores a job, so an idle queue must
 * still be started.
 */
#include "resources/download/QueueThread.h"

#include "engine/core/Workers.h"

namespace sprout {

QueueThread& QueueThread::Instance() {
  if (!self) self = Object::Create("_QueueThreadProxy")->Add<QueueThread>();
  return *self;
}

void QueueThread::AddQueue(std::string mask, Action async_method, Action sync_method) {
  jobs.push_back({std::move(mask), std::move(async_method), std::move(sync_method)});
}

void QueueThread::QueueStart() {
  if (self && !self->isRun && !self->jobs.empty()) self->StartQueue();
}

void QueueThread::StartQueue() {
  isRun = true;
  ++run;
  ExcuteAsync();
}

void QueueThread::ExcuteAsync() {
  if (jobs.empty()) {
    isRun = false;
    return;
  }
  Job job = std::move(jobs.front());
  jobs.pop_front();
  LogInfo("start: {}", job.mask);
  RunOnWorker(
      [background = std::move(job.background)] {
        if (background) background();
      },
      [this, alive = Ref(this), after = std::move(job.after), started = run] {
        // For example, a job started while `run` was 1 finds 2 after Stop. It then neither calls
        // `after` nor starts another job.
        if (!alive || started != run) return;
        LogInfo("end");
        LogInfo("剩余队列: {}", jobs.size());
        // Starts the next job before `after` is called, so that an error in `after` doesn't stop the queue.
        ExcuteAsync();
        if (after) after();
      });
}

void QueueThread::Stop() {
  if (!self || !self->isRun || self->jobs.empty()) return;
  self->isRun = false;
  ++self->run;
}

Task QueueThread::IDelay(Action action) {
  co_await Seconds{1};
  if (action) action();
}

}  // namespace sprout
