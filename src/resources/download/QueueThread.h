#pragma once
// Runs jobs one after another on a worker. Each job has a second part for the main thread, of which at most
// one runs in each frame.
#include <deque>
#include <functional>
#include <string>

#include "engine/core/Event.h"
#include "engine/core/Object.h"

namespace sprout {

class QueueThread : public Component {
 public:
  static QueueThread& Instance();  // created on an object of the current scene; its jobs end with the scene
  // `mask` is the job's name in the log.
  void AddQueue(std::string mask, Action async_method, Action sync_method);
  static void QueueStart();  // does nothing if the queue is running or empty
  void StartQueue();
  static Task IDelay(Action action);  // runs the action after a second
  static void Stop();  // drops second parts that have not run yet; waiting jobs stay in the queue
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
  int run = 0;  // the number of starts; a stopped run ends when it changes
};

}  // namespace sprout
