#pragma once
// The network thread. It sleeps while there is nothing to do, and closes idle connections after a while.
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

  bool Add(const Call& call);  // false once the program ends
  void Answered(const Call& call);
  void Abort(const Call& call);     // ends its transfer
  void Continue(const Call& call);  // its transfer was held
  void Disconnect();                // all transfers but those of files fail
  // Ends the thread with its connections and returns the requests without an answer. Nothing is added
  // until Reopen.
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
  bool TakeOrders();  // false when the thread has to end
  void StartWaiting();
  void TakeResults();
  int Attend();  // to files, stalled and ended transfers; returns milliseconds that may pass until the next
                 // time
  void Drop(const Call& call);

  std::mutex lock;  // for what stands before the thread's own
  std::condition_variable woken;
  std::vector<std::function<void()>> orders;
  std::unordered_set<Call> open;  // not yet answered
  bool stopping = false;
  std::thread thread;
  void* multi = nullptr;  // curl's handle; the thread alone replaces it

  std::deque<Call> waiting;  // the thread's own, like the transfers
  std::unordered_map<Call, std::unique_ptr<Transfer>> transfers;
};

}  // namespace sprout
