#pragma once
// The network thread. It sleeps while there is nothing to do, and closes connections that are idle for a
// while.
#include <atomic>
#include <condition_variable>
#include <deque>
#include <functional>
#include <memory>
#include <mutex>
#include <thread>
#include <unordered_map>
#include <unordered_set>
#include <vector>

#include "engine/web/Transfer.h"

namespace sprout {

class Network {
 public:
  static Network& Get();
  static inline std::atomic<bool> isOn = true;
  static inline std::atomic<int> unanswered = 0;

  bool Add(const Call& call);  // adds a request; returns false if the program is ending
  void Answered(const Call& call);
  void Abort(const Call& call);     // cancels the transfer of a request
  void Continue(const Call& call);  // resumes the paused transfer of a request
  void Disconnect();                // makes all transfers fail, except for those of local files
  // Ends the network thread, closes its connections, and returns all unanswered requests. New requests are
  // refused until Reopen is called.
  std::vector<Call> Close();
  void Reopen();

 private:
  Network();
  ~Network();
  void Order(std::function<void()> order);
  void Wake();
  void Stop();
  void OpenMulti();

  void Run();
  // Runs the functions that other threads have queued; returns false if the network thread has to end.
  bool TakeOrders();
  void StartWaiting();
  void TakeResults();
  // Continues the transfers of local files and ends stalled transfers. Returns the milliseconds until it must
  // be called again.
  int Attend();
  void Drop(const Call& call);

  std::mutex lock;  // a mutex that protects the fields below it, up to `thread`
  std::condition_variable woken;
  std::vector<std::function<void()>> orders;
  std::unordered_set<Call> open;  // requests that have not been answered yet
  bool stopping = false;
  std::thread thread;
  void* multi = nullptr;  // curl's multi handle; changed only by the network thread

  // Requests that wait for a free place in `transfers`; both are used only by the network thread.
  std::deque<Call> waiting;
  std::unordered_map<Call, std::unique_ptr<Transfer>> transfers;
};

}  // namespace sprout
