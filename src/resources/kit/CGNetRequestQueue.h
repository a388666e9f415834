#pragma once
// Queues of web requests. One request is sent in each frame while there is a network, and failed ones are
// repeated until they succeed. A batch is complete when all requests added since the last batch have
// succeeded.
#include <deque>
#include <map>

#include "engine/core/Event.h"
#include "engine/core/Object.h"
#include "engine/web/Web.h"

namespace sprout {

class RequestQueue : public Component {
 public:
  struct RequestInv {
    WebRequest web;  // the request; each attempt sends a copy
    std::function<void(const WebReply&)> web_callback_content = {};
    int failures = 0;
    const std::string& timeout_uri() const { return web.url; }
  };
  void AddUriTask(RequestInv record);

 protected:
  bool Dispatch();  // returns true if a request was sent
  void Forget();    // drops waiting requests and resets the counters
  virtual void Deliver(const RequestInv& record, const WebReply& reply) = 0;
  virtual void Completed() = 0;
  int added = 0;  // the number of requests in this batch

 private:
  Task SendOne(RequestInv record);
  std::deque<RequestInv> wait_queue;
  // Failed requests by the time (real time) of their next attempt.
  std::multimap<double, RequestInv> timeout_queue;
  int m_currentDone = 0;
};

// The scene's main queue. It can be paused, and it reports when there was no network for five seconds.
class CGNetRequestQueue : public RequestQueue {
 public:
  static void InitCGNetQueue(Object* on);  // does nothing if the scene has a queue
  Action networkError;                     // called once; the queue is then paused until Retry
  Action all_done;

  int CurrentMaxQueue() const { return added; }
  void Pause() { m_isPause = true; }
  void Retry();
  void Clean();  // also ignores the answers to running requests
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

// Keeps a small queue for each key, on an object "CGNet_Agent_KEY" that is destroyed when its batch is
// complete.
class CGNetSimulatedQueue : public Component {
 public:
  void AddTask(const std::string& value, RequestQueue::RequestInv record);
  CGNetSimulatedQueueAdaptor* Item(const std::string& value) const { return task.at(value); }
  void Disposed(const std::string& value);

 private:
  std::map<std::string, Ref<CGNetSimulatedQueueAdaptor>> task;
};

namespace CGObject {
// Adds a request to the scene's queue for the key PID.
void NetRequest(const std::string& PID, RequestQueue::RequestInv record);
}  // namespace CGObject

}  // namespace sprout
