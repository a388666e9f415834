#pragma once
// Jobs that run one after the other by a worker, each with a second part for the main thread. At most one of
// those runs in a frame.
#include <deque>
#include <functional>
#include <string>

#include "engine/core/Event.h"
#include "engine/core/Object.h"

namespace sprout {

class QueueThread : public Component {
 public:
  static QueueThread& Instance();  // on an object of the present scene, with which its jobs end
  void AddQueue(std::string mask, Action async_method, Action sync_method);  // the mask names it in the log
  static void QueueStart();                                                  // unless it runs or has no jobs
  void StartQueue();
  static Task IDelay(Action action);  // after a second
  static void Stop();  // drops what has not run on the main thread; jobs that wait go on waiting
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
  int run = 0;  // counts the starts, so that a stopped one ends
};

}  // namespace sprout
