#include "engine/core/Workers.h"

#include <condition_variable>
#include <mutex>
#include <queue>
#include <thread>

#include "engine/core/Log.h"

namespace sprout {
namespace {
constexpr int MostWorkers = 8;

struct Task {
  std::function<void()> job, then;
};
struct Pool {
  std::mutex lock;
  std::condition_variable hasTask, hasReturn;
  std::queue<Task> tasks;
  std::vector<std::function<void()>> returns;  // finished jobs whose results wait for the main thread
  int workers = 0, idle = 0;
  int running = 0;
};
Pool& pool() {
  static Pool& one = *new Pool;  // the pool is never destroyed, because its threads may run longer than main
  return one;
}

void Try(const std::function<void()>& action, const char* origin) {
  try {
    if (action) action();
  } catch (...) {
    LogException(origin);
  }
}

thread_local bool isWorker = false;

void ServeTasks() {
  isWorker = true;
  Pool& all = pool();
  std::unique_lock guard(all.lock);
  while (true) {
    ++all.idle;
    all.hasTask.wait(guard, [&] { return !all.tasks.empty(); });
    --all.idle;
    Task task = std::move(all.tasks.front());
    all.tasks.pop();
    guard.unlock();
    Try(task.job, "worker");
    // The job returns to the main thread together with its result, because objects that it holds may have to
    // be freed there.
    RunOnMain([task = std::move(task)] {
      Try(task.then, "result of a worker");
      std::lock_guard guard(pool().lock);
      --pool().running;
    });
    guard.lock();
  }
}
}  // namespace

void RunOnWorker(std::function<void()> job, std::function<void()> then) {
  Pool& all = pool();
  std::lock_guard guard(all.lock);
  all.tasks.push({std::move(job), std::move(then)});
  ++all.running;
  if (all.idle < static_cast<int>(all.tasks.size()) && all.workers < MostWorkers) {
    std::thread(ServeTasks).detach();
    ++all.workers;
  }
  all.hasTask.notify_one();
}

void RunOnMain(std::function<void()> action) {
  Pool& all = pool();
  std::lock_guard guard(all.lock);
  all.returns.push_back(std::move(action));
  all.hasReturn.notify_one();
}

void RunMainQueue() {
  std::vector<std::function<void()>> present;
  {
    std::lock_guard guard(pool().lock);
    present.swap(pool().returns);
  }
  for (auto& action : present) {
    Try(action, "main queue");
    action = nullptr;  // frees the objects that the finished action holds, before the next action runs
  }
}

bool IsWorker() { return isWorker; }

int RunningJobs() {
  std::lock_guard guard(pool().lock);
  return pool().running;
}

void FinishWorkers() {
  Pool& all = pool();
  while (RunningJobs()) {
    {
      std::unique_lock guard(all.lock);
      all.hasReturn.wait(guard, [&] { return !all.returns.empty(); });
    }
    RunMainQueue();
  }
}

}  // namespace sprout
