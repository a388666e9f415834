/*
 * Runs transfers on one background thread, which Add starts when it is needed. Other threads queue
 * orders under the lock and wake that thread. Each round of its loop carries out the orders,
 * starts waiting calls, lets libcurl work, collects results and drops ended transfers, then sleeps
 * until there is more to do. Stopping joins the thread, and new calls are refused until Reopen.
 */
#include "engine/web/Network.h"

#include <curl/curl.h>

#include "engine/core/Common.h"

namespace sprout {
namespace {
constexpr size_t MostTransfers = 32;  // the greatest number of simultaneous transfers; further requests wait
// The time for which connections stay open after the last transfer.
constexpr auto KeepIdle = std::chrono::seconds(4);
}  // namespace

Network& Network::Get() {
  static Network one;
  return one;
}

Network::Network() {
  curl_global_init(CURL_GLOBAL_DEFAULT);
  OpenMulti();
}
Network::~Network() {
  Stop();
  curl_multi_cleanup(multi);
}
void Network::OpenMulti() { multi = curl_multi_init(); }

bool Network::Add(const Call& call) {
  std::lock_guard guard(lock);
  if (stopping) return false;
  open.insert(call);
  ++unanswered;
  orders.push_back([this, call] { waiting.push_back(call); });
  if (!thread.joinable()) thread = std::thread([this] { Run(); });
  Wake();
  return true;
}

void Network::Answered(const Call& call) {
  std::lock_guard guard(lock);
  // The erase returns 0 for a call that was already answered, so a second answer doesn't lower the
  // count again.
  unanswered -= int(open.erase(call));
}

void Network::Abort(const Call& call) {
  Order([this, call] { Drop(call); });
}

void Network::Continue(const Call& call) {
  Order([this, call] {
    if (auto found = transfers.find(call); found != transfers.end()) found->second->Continue();
  });
}

void Network::Disconnect() {
  Order([this] {
    for (auto& [call, transfer] : transfers)
      if (transfer->easy && !transfer->HasEnded()) transfer->End(CURLE_COULDNT_CONNECT);
  });
}

std::vector<Call> Network::Close() {
  Stop();
  std::lock_guard guard(lock);
  return {open.begin(), open.end()};
}

void Network::Reopen() {
  std::lock_guard guard(lock);
  stopping = false;
}

void Network::Order(std::function<void()> order) {
  std::lock_guard guard(lock);
  if (!thread.joinable()) return;
  orders.push_back(std::move(order));
  Wake();
}

// Call it with the lock held, because the thread replaces `multi` under that lock. The condition
// variable wakes an idle thread, curl_multi_wakeup one that sleeps in curl_multi_poll.
void Network::Wake() {
  woken.notify_one();
  curl_multi_wakeup(multi);
}

void Network::Stop() {
  {
    std::lock_guard guard(lock);
    stopping = true;
    Wake();
  }
  // The lock must be free here: the thread takes it before it ends, so joining while holding it
  // would deadlock.
  if (thread.joinable()) thread.join();
}

void Network::Run() {
  while (TakeOrders()) {
    StartWaiting();
    int running = 0;
    curl_multi_perform(multi, &running);
    TakeResults();
    const int pause = Attend();
    if (!transfers.empty()) curl_multi_poll(multi, nullptr, 0, pause, nullptr);
  }
  while (!transfers.empty()) Drop(transfers.begin()->first);
  waiting.clear();
  std::lock_guard guard(lock);
  curl_multi_cleanup(multi);
  OpenMulti();
}

bool Network::TakeOrders() {
  std::vector<std::function<void()>> taken;
  {
    std::unique_lock guard(lock);
    auto due = [this] { return stopping || !orders.empty(); };
    const bool isIdle = transfers.empty() && waiting.empty();
    // An idle thread keeps its connections for 4 seconds; then replacing the multi handle closes
    // them, and it waits without a limit.
    if (isIdle && !woken.wait_for(guard, KeepIdle, due)) {
      curl_multi_cleanup(multi);
      OpenMulti();
      woken.wait(guard, due);
    }
    taken.swap(orders);
    if (stopping) return false;
  }
  for (auto& order : taken) order();
  return true;
}

void Network::StartWaiting() {
  for (; !waiting.empty() && transfers.size() < MostTransfers; waiting.pop_front()) {
    const Call& call = waiting.front();
    // Calls that stopped running while they waited take none of the 32 places.
    if (!call->running) continue;
    auto& transfer = transfers[call] = std::make_unique<Transfer>(call);
    transfer->Open();
    if (transfer->easy) curl_multi_add_handle(multi, transfer->easy);
  }
}

void Network::TakeResults() {
  int left = 0;
  while (CURLMsg* message = curl_multi_info_read(multi, &left)) {
    Transfer* transfer = nullptr;
    curl_easy_getinfo(message->easy_handle, CURLINFO_PRIVATE, &transfer);
    // A transfer that Disconnect has already ended keeps that result.
    if (message->msg == CURLMSG_DONE && !transfer->HasEnded()) transfer->End(message->data.result);
  }
}

// Returns the milliseconds to sleep: until the nearest time limit, but at most 1000. Rounding up
// turns 0.0004 s into 1 ms; 0 would make the loop spin.
int Network::Attend() {
  double pause = 1;
  std::vector<Call> done;
  for (auto& [call, transfer] : transfers) {
    if (transfer->ReadFile()) pause = 0;
    const double patience = transfer->Patience();
    if (patience <= 0) transfer->End(CURLE_OPERATION_TIMEDOUT);
    pause = std::clamp(patience, 0., pause);
    if (transfer->HasEnded()) done.push_back(call);
  }
  // Drop erases from `transfers`, so it must wait until the loop over them is done.
  for (auto& call : done) Drop(call);
  if (!waiting.empty() && !done.empty()) return 0;
  return int(std::ceil(pause * 1000));
}

void Network::Drop(const Call& call) {
  auto found = transfers.find(call);
  if (found == transfers.end()) return;
  if (found->second->easy) curl_multi_remove_handle(multi, found->second->easy);
  transfers.erase(found);
}

}  // namespace sprout
