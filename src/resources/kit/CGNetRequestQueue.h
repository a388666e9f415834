#pragma once
// Queues of web requests. While there is a network, one request is sent in each frame. A failed request is
// repeated until it succeeds. When all requests of a queue have succeeded, the queue reports that it is
// complete.
#include <deque>
#include <map>

#include "engine/core/Event.h"
#include "engine/core/Object.h"
#include "engine/web/Web.h"

namespace sprout {

class RequestQueue : public Component {
 public:
  struct RequestInv {
    WebRequest web;  // the web request; each attempt sends a copy of it
    std::function<void(const WebReply&)> web_callback_content = {};
    int failures = 0;
    const std::string& timeout_uri() const { return web.url; }
  };
  void AddUriTask(RequestInv record);

 protected:
  bool Dispatch();  // sends the next waiting request; returns false if there is none
  void Forget();    // removes all waiting requests from the queue and resets the counters
  virtual void Deliver(const RequestInv& record, const WebReply& reply) = 0;
  virtual void Completed() = 0;
  int added = 0;  // the number of requests added since the queue was last complete

 private:
  Task SendOne(RequestInv record);
  std::deque<RequestInv> wait_queue;
  // The failed requests that will be repeated, sorted by the time of their next attempt. The times are in
  // real time.
  std::multimap<double, RequestInv> timeout_queue;
  int m_currentDone = 0;
};

// The main request queue of a scene. It can be paused. If there is no network for five seconds, it calls
// `networkError`.
class CGNetRequestQueue : public RequestQueue {
 public:
  // Adds a request queue to the object `on`; does nothing if the scene already has one.
  static void InitCGNetQueue(Object* on);
  // Called once when there is no network for five seconds. The queue is then paused until Retry is called.
  Action networkError;
  Action all_done;

  int CurrentMaxQueue() const { return added; }
  void Pause() { m_isPause = true; }
  void Retry();
  void Clean();  // empties the queue; answers to requests that were already sent are ignored
  void Update() override;

 private:
  void Deliver(const RequestInv& record, const WebReply& reply) override;
  void Completed() override;
  bool m_isPause = false, showNetworkError = false;
  float errorCount = 0;  // for how many seconds there has been no network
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

// Keeps a separate request queue for each key. The queue is on an object named "CGNet_Agent_KEY", which is
// destroyed when all its requests have succeeded.
class CGNetSimulatedQueue : public Component {
 public:
  void AddTask(const std::string& value, RequestQueue::RequestInv record);
  CGNetSimulatedQueueAdaptor* Item(const std::string& value) const { return task.at(value); }
  void Disposed(const std::string& value);

 private:
  std::map<std::string, Ref<CGNetSimulatedQueueAdaptor>> task;
};

namespace CGObject {
// Adds a request to the scene's request queue with the key `PID`.
void NetRequest(const std::string& PID, RequestQueue::RequestInv record);
}  // namespace CGObject

}  // namespace sprout
