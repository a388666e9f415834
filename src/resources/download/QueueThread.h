#pragma once
// Runs jobs one after another. The first part of each job runs on a worker, the second part on the main
// thread. At most one second part runs in each frame.
#include <deque>
#include <functional>
#include <string>

#include "engine/core/Event.h"
#include "engine/core/Object.h"

namespace sprout {

class QueueThread : public Component {
 public:
  // Returns the job queue of the current scene; its jobs are dropped when the scene ends.
  static QueueThread& Instance();
  // Adds a job: `async_method` runs on a worker, then `sync_method` on the main thread. `mask` is the job's
  // name in the log.
  void AddQueue(std::string mask, Action async_method, Action sync_method);
  static void QueueStart();  // starts the queue; does nothing if it is already running or has no jobs
  void StartQueue();
  static Task IDelay(Action action);  // runs the action after one second
  // Stops the queue. The second part of the running job is dropped; waiting jobs stay in the queue.
  static void Stop();
  void IsCompleted(std::string mask) { isCompleted.Raise(std::move(mask)); }

  static inline Event<std::string> isCompleted;
  bool isRun = false;

 private:
  struct Job {
    std::string mask;
    Action background, after;
  };
  void ExcuteAsync();
  static inline Ref<QueueThread> self;
  std::deque<Job> jobs;
  // Counts how often the queue was started or stopped; a running job ends when it sees another number.
  int run = 0;
};

}  // namespace sprout
