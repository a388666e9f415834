#pragma once
// Queues of web requests that send one a frame, while there is a network, and try each until it succeeds. A
// batch is complete when all that were added since the last one have succeeded.
#include <deque>
#include <map>

#include "engine/core/Event.h"
#include "engine/core/Object.h"
#include "engine/web/Web.h"

namespace sprout {

class RequestQueue : public Component {
 public:
  struct RequestInv {
    WebRequest web;  // each try sends a copy
    std::function<void(const WebReply&)> web_callback_content = {};
    int failures = 0;
    const std::string& timeout_uri() const { return web.url; }
  };
  void AddUriTask(RequestInv record);

 protected:
  bool Dispatch();  // true when a request was sent
  void Forget();    // the waiting ones and the counts
  virtual void Deliver(const RequestInv& record, const WebReply& reply) = 0;
  virtual void Completed() = 0;
  int added = 0;  // in this batch

 private:
  Task SendOne(RequestInv record);
  std::deque<RequestInv> wait_queue;
  std::multimap<double, RequestInv> timeout_queue;  // by the real time from which they may go again
  int m_currentDone = 0;
};

// The scene's one queue, which can be paused and tells when the network has been away for five seconds.
class CGNetRequestQueue : public RequestQueue {
 public:
  static void InitCGNetQueue(Object* on);  // unless the scene has one
  Action networkError;                     // once, then the queue is paused until Retry
  Action all_done;

  int CurrentMaxQueue() const { return added; }
  void Pause() { m_isPause = true; }
  void Retry();
  void Clean();  // answers of running requests are dropped, too
  void Update() override;

 private:
  void Deliver(const RequestInv& record, const WebReply& reply) override;
  void Completed() override;
  bool m_isPause = false, showNetworkError = false;
  float errorCount = 0;  // seconds without a network
};

class CGNetSimulatedQueueAdaptor : public RequestQueue {
 public:
  Event<> all_done;
  int CurrentMaxQueueCount() const { return added; }
  int HistoryQueueCount() const { return history; }
  void Clean() { Forget(); }
  void Update() override;

 private:
  void Deliver(const RequestInv& record, const WebReply& reply) override;
  void Completed() override { all_done.Raise(); }
  int history = 0;
};

// A small queue for each key, on an object "CGNet_Agent_KEY" that goes when its batch is complete.
class CGNetSimulatedQueue : public Component {
 public:
  void AddTask(const std::string& value, RequestQueue::RequestInv record);
  CGNetSimulatedQueueAdaptor* Item(const std::string& value) const { return task.at(value); }
  void Disposed(const std::string& value);

 private:
  std::map<std::string, Ref<CGNetSimulatedQueueAdaptor>> task;
};

namespace CGObject {
void NetRequest(const std::string& PID, RequestQueue::RequestInv record);  // through the scene's keyed queues
}

}  // namespace sprout
