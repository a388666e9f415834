#pragma once
// Runs jobs of several threads one at a time, in the order of their arrival. Waking a thread can take longer
// than a job. So a thread that has finished its own job also runs the jobs of threads that are waiting.
#include <chrono>
#include <condition_variable>
#include <deque>
#include <exception>
#include <functional>
#include <mutex>

namespace sprout::server {

class JobQueue {
 public:
  // Runs `job` and returns when it has ended. If the job throws an exception, this function throws it, too.
  void Do(const std::function<void()>& job) {
    Entry own{job};
    std::unique_lock hold(mutex);
    waiting.push_back(&own);
    own.called.wait(hold, [&] { return own.isDone || !isBusy; });
    if (!own.isDone) Work(own, hold);
    if (own.error) std::rethrow_exception(own.error);
  }

 private:
  using Clock = std::chrono::steady_clock;
  // How long a thread may run the jobs of other threads after its own.
  static constexpr auto ForOthers = std::chrono::milliseconds(10);
  struct Entry {
    const std::function<void()>& job;
    bool isDone = false;
    std::exception_ptr error = {};
    std::condition_variable called = {};
  };

  void Work(const Entry& own, std::unique_lock<std::mutex>& hold) {
    const auto end = Clock::now() + ForOthers;
    isBusy = true;
    while (!waiting.empty() && (!own.isDone || Clock::now() < end)) {
      Entry& next = *waiting.front();
      waiting.pop_front();
      hold.unlock();
      try {
        next.job();
      } catch (...) {
        next.error = std::current_exception();
      }
      hold.lock();
      next.isDone = true;
      next.called.notify_one();
    }
    isBusy = false;
    if (!waiting.empty()) waiting.front()->called.notify_one();
  }

  std::mutex mutex;
  std::deque<Entry*> waiting;
  bool isBusy = false;
};

}  // namespace sprout::server
