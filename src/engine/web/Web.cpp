/*
 * Forms the main thread's side of web requests: it starts them, hands their data to the callbacks
 * and ends them. Deliver takes what has arrived under call->lock and runs the callbacks after
 * unlocking, so they may start, hold or cancel requests. Answer and Cancel clear `running` before
 * anything else, and the later steps check it, so no answer follows a cancellation.
 */
#include "engine/web/Web.h"

#include "engine/core/Common.h"
#include "engine/core/Log.h"
#include "engine/core/Workers.h"
#include "engine/web/Network.h"
#include "engine/web/Transfer.h"

namespace sprout {
namespace {
// Frees the callbacks of a request and everything that they hold, but never while one of them is running.
void Release(const Call& call) {
  // A callback that cancels its own request leads here while it is still running; Deliver then
  // releases the callbacks once it has returned.
  if (call->delivering) return;
  call->answer = nullptr;
  call->request.receive = nullptr;
  call->request.begin = nullptr;
}

void Answer(const Call& call, WebReply reply) {
  call->running = false;
  Network::Get().Answered(call);
  try {
    if (call->answer) call->answer(std::move(reply));
  } catch (...) {
    LogException("answer to a web request");
  }
}

// Passes a piece of the reply to its receiver. Returns false if the receiver wants no more.
bool HandOver(const Call& call, int status, bool begins, std::string piece) {
  try {
    if (call->running && begins && call->request.begin) call->request.begin(status, call->length);
    return !call->running || piece.empty() || call->request.receive(std::move(piece));
  } catch (...) {
    LogException("receiver of a web request");
    return false;
  }
}
}  // namespace

void Deliver(const Call& call) {
  WebReply reply;
  std::string piece;
  bool begins, resume, ended;
  {
    std::lock_guard guard(call->lock);
    call->scheduled = false;
    // Nothing has been taken from the reply yet, and `scheduled` is already cleared, so the call
    // made by Hold(false) finds all the data.
    if (call->onHold) return;
    begins = call->begun && !std::exchange(call->told, call->begun);
    resume = std::exchange(call->held, false);
    ended = call->ended;
    if (call->streams) piece.swap(call->reply.body);
    reply.status = call->reply.status;
    if (ended) reply = std::move(call->reply);
  }
  // If a callback leads to another Deliver for the same request, restoring the former value leaves
  // the release to the outermost call.
  const bool inside = std::exchange(call->delivering, true);
  const bool wanted = HandOver(call, reply.status, begins, std::move(piece));
  if (!wanted && !ended) Network::Get().Abort(call);
  if (!wanted) reply.error = "stopped by its receiver";
  if (call->running && (ended || !wanted)) Answer(call, std::move(reply));
  else if (call->running && resume) Network::Get().Continue(call);
  call->delivering = inside;
  if (!call->running) Release(call);
}

void WebCall::Cancel() {
  if (!IsRunning()) return;
  const Call call = body;  // copies the request's state, because Release may destroy this handle
  call->running = false;
  Network::Get().Abort(call);
  Network::Get().Answered(call);
  Release(call);
}
void WebCall::Hold(bool on) {
  // Only a change from on to off goes further, since data may have piled up in the meantime.
  if (!IsRunning() || std::exchange(body->onHold, on) == on || on) return;
  RunOnMain([call = body] { Deliver(call); });
}
bool WebCall::IsRunning() const { return body && body->running; }
float WebCall::Progress() const { return body ? body->progress.load() : 0; }

WebCall Send(WebRequest request, std::function<void(WebReply)> answer) {
  auto call = std::make_shared<WebCall::Body>(std::move(request), std::move(answer));
  if (!Network::Get().Add(call)) call->running = false;
  return {call};
}

int RunningRequests() { return Network::unanswered; }

void SetNetwork(bool on) {
  Network::isOn = on;
  if (!on) Network::Get().Disconnect();
}

void FinishRequests() {
  for (auto& call : Network::Get().Close()) {
    // Passes on what has arrived. A request that is unfinished or on hold is still running
    // afterwards and gets the error below.
    Deliver(call);
    if (call->running) Answer(call, {.error = "the program ends"});
    Release(call);
  }
  Network::Get().Reopen();
}

}  // namespace sprout
