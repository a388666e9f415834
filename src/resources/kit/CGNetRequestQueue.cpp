/*
 * Sends waiting requests one at a time and keeps failed ones in `timeout_queue` until their next
 * attempt is due. SendOne passes a good reply to Deliver and counts it; when the count reaches
 * `added`, Completed is called. CGNetRequestQueue adds pausing and the report of a lost network.
 * CGNetSimulatedQueue creates an adaptor for a new key and removes it on completion.
 */
#include "resources/kit/CGNetRequestQueue.h"

#include "engine/device/HostDevice.h"
#include "resources/kit/CGObject.h"
#include "ui/pictures/WebMedia.h"

namespace sprout {

static bool IsOnline() { return HostDevice::Get().Network() != Reachability::None; }

void RequestQueue::AddUriTask(RequestInv record) {
  wait_queue.push_back(std::move(record));
  ++added;
}

bool RequestQueue::Dispatch() {
  const bool sends = !wait_queue.empty();
  if (sends) {
    RequestInv oldest = std::move(wait_queue.front());
    wait_queue.pop_front();
    StartTask(SendOne(std::move(oldest)));
  }
  // The map is sorted by time, so checking its first entry is enough. This comes after sending, so
  // a due request is sent by a later call at the earliest.
  if (!timeout_queue.empty() && timeout_queue.begin()->first <= Time::RealNow())
    wait_queue.push_back(std::move(timeout_queue.extract(timeout_queue.begin()).mapped()));
  return sends;
}

Task RequestQueue::SendOne(RequestInv record) {
  CGObject::Log("[log]request: " + record.web.url);
  const WebReply reply = co_await FetchReply(record.web);
  if (!reply.Good()) {
    LogInfo("timeout: {}", record.timeout_uri());
    const double due = Time::RealNow() + RetryPause(++record.failures);
    timeout_queue.emplace(due, std::move(record));
    co_return;
  }
  Deliver(record, reply);
  // With three requests, the third good reply makes the count 3 and completes the queue. If
  // Deliver adds a fourth meanwhile, `added` is 4 and the queue goes on.
  if (++m_currentDone != added) co_return;
  // The counters are reset before the listener is called, because it may add new requests.
  m_currentDone = added = 0;
  Completed();
}

void RequestQueue::Forget() {
  m_currentDone = added = 0;
  wait_queue.clear();
  timeout_queue.clear();
}

void CGNetRequestQueue::InitCGNetQueue(Object* on) {
  if (!FindFirst<CGNetRequestQueue>()) on->Add<CGNetRequestQueue>();
}

void CGNetRequestQueue::Retry() {
  m_isPause = showNetworkError = false;
  errorCount = 0;
}

void CGNetRequestQueue::Clean() {
  Forget();
  // Also ends the tasks that still wait for a reply; otherwise their replies would count towards
  // the counters that were just reset.
  StopTasks();
}

void CGNetRequestQueue::Update() {
  if (IsOnline()) {
    if (!m_isPause && Dispatch()) errorCount = 0;
  } else if (errorCount < 5) {
    // The seconds of several short breaks add up, because only a sent request or Retry sets them
    // back to 0.
    errorCount += Time::Delta();
  } else if (Action tell = networkError; tell && !showNetworkError) {
    tell();
    // The listener may clear `networkError` while it runs, which is why a copy is called. In that
    // case the queue isn't paused.
    if (networkError) showNetworkError = m_isPause = true;
  }
}

void CGNetRequestQueue::Deliver(const RequestInv& record, const WebReply& reply) {
  // An exception that left this method would end SendOne before it counts the request, and the
  // queue would never be complete.
  try {
    if (record.web_callback_content) record.web_callback_content(reply);
  } catch (const std::exception& failure) {
    LogWarning("the answer to {} was not taken: {}", record.web.url, failure.what());
  }
}

void CGNetRequestQueue::Completed() {
  if (Action tell = all_done) tell();
}

void CGNetSimulatedQueueAdaptor::Update() {
  if (IsOnline()) Dispatch();
}

void CGNetSimulatedQueueAdaptor::Deliver(const RequestInv& record, const WebReply& reply) {
  if (record.web_callback_content) record.web_callback_content(reply);
  ++history;
}

void CGNetSimulatedQueue::AddTask(const std::string& value, RequestQueue::RequestInv record) {
  Ref<CGNetSimulatedQueueAdaptor>& adaptor = task[value];
  if (!adaptor) {
    adaptor = Object::Create("CGNet_Agent_" + value)->Add<CGNetSimulatedQueueAdaptor>();
    adaptor->all_done.Add([self = Ref(this), value] {
      if (self) self->Disposed(value);
    });
  }
  adaptor->AddUriTask(std::move(record));
}

void CGNetSimulatedQueue::Disposed(const std::string& value) {
  task.erase(value);
  // The name must be built in the same way as in AddTask, or the object isn't found.
  CGObject::DestroyImmediate("CGNet_Agent_" + value);
}

void CGObject::NetRequest(const std::string& PID, RequestQueue::RequestInv record) {
  auto* queues = FindFirst<CGNetSimulatedQueue>();
  if (!queues) queues = Object::Create("CGNetSimulatedQueue")->Add<CGNetSimulatedQueue>();
  queues->AddTask(PID, std::move(record));
}

DESCRIBE(CGNetRequestQueue, Method(Pause), Method(Retry), Method(Clean));
DESCRIBE(CGNetSimulatedQueueAdaptor, Method(Clean));
DESCRIBE(CGNetSimulatedQueue, Method(Disposed));

}  // namespace sprout
