#include "resources/download/QueueThread.h"

#include "engine/core/Workers.h"

namespace sprout {

QueueThread& QueueThread::Instance() {
  static QueueThread& one = *new QueueThread;
  return one;
}

void QueueThread::AddQueue(std::string mask, Action async_method, Action sync_method) {
  jobs.push_back({std::move(mask), std::move(async_method), std::move(sync_method)});
}

void QueueThread::QueueStart() {
  if (isRun || jobs.empty()) return;
  isRun = true;
  ++run;
  RunNext();
}

void QueueThread::RunNext() {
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
      [this, after = std::move(job.after), started = run] {
        if (started != run) return;
        LogInfo("end");
        LogInfo("剩余队列: {}", jobs.size());
        RunNext();  // first, so that a part that fails holds nothing up
        if (after) after();
      });
}

void QueueThread::Stop() {
  if (!isRun || jobs.empty()) return;
  isRun = false;
  ++run;
}

}  // namespace sprout
