#pragma once
// Work for connections: a thread is added whenever all are busy, since an open connection keeps one. Beyond
// a limit connections wait for their turn.
#include <httplib.h>

#include <condition_variable>
#include <deque>
#include <functional>
#include <mutex>
#include <thread>
#include <vector>

namespace sprout::server {

class Threads : public httplib::TaskQueue {
 public:
  void enqueue(std::function<void()> job) override {
    std::lock_guard hold(mutex);
    jobs.push_back(std::move(job));
    if (idle < jobs.size() && threads.size() < MostThreads) threads.emplace_back([this] { Work(); });
    wake.notify_one();
  }
  void shutdown() override {
    {
      std::lock_guard hold(mutex);
      finished = true;
    }
    wake.notify_all();
    for (std::thread& thread : threads) thread.join();
  }

 private:
  static constexpr size_t MostThreads = 256;

  void Work() {
    std::unique_lock hold(mutex);
    while (true) {
      ++idle;
      wake.wait(hold, [this] { return finished || !jobs.empty(); });
      --idle;
      if (jobs.empty()) return;
      auto job = std::move(jobs.front());
      jobs.pop_front();
      hold.unlock();
      job();
      hold.lock();
    }
  }

  std::mutex mutex;
  std::condition_variable wake;
  std::deque<std::function<void()>> jobs;
  std::vector<std::thread> threads;
  size_t idle = 0;
  bool finished = false;
};

}  // namespace sprout::server
