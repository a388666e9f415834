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

  bool Add(const Call& call);  // returns false when the program is ending
  void Answered(const Call& call);
  void Abort(const Call& call);     // cancels the request's transfer
  void Continue(const Call& call);  // resumes a paused transfer
  void Disconnect();                // makes all transfers fail except those of files
  // Ends the thread and its connections, and returns the unanswered requests. New ones are refused until
  // Reopen.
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
  bool TakeOrders();  // returns false when the thread has to end
  void StartWaiting();
  void TakeResults();
  // Moves file transfers on and ends stalled ones. Returns the milliseconds until it must be called again.
  int Attend();
  void Drop(const Call& call);

  std::mutex lock;  // protects the fields up to `thread`
  std::condition_variable woken;
  std::vector<std::function<void()>> orders;
  std::unordered_set<Call> open;  // requests without an answer so far
  bool stopping = false;
  std::thread thread;
  void* multi = nullptr;  // curl's multi handle; only the network thread replaces it

  std::deque<Call> waiting;  // like `transfers`, used only by the network thread
  std::unordered_map<Call, std::unique_ptr<Transfer>> transfers;
};

}  // namespace sprout
