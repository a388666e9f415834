#include "engine/video/WebStream.h"

#include "engine/core/Log.h"
#include "engine/core/Workers.h"

namespace sprout {
namespace {
// The number of bytes kept after and before the reading position.
constexpr int64_t Ahead = 2 << 20, Behind = 1 << 20;
// If so few bytes are missing, waiting for them is quicker than sending a new request.
constexpr int64_t Near = 256 << 10;
constexpr double StallLimit = 10;  // a request fails after so many seconds without data
}  // namespace

int64_t WebStream::Read(std::span<char> to) {
  std::unique_lock guard(lock);
  if (!AwaitBytes(guard)) return hasFailed || isClosed ? -1 : 0;
  const auto count = int64_t(bytes.copy(to.data(), to.size(), size_t(place - first)));
  place += count;
  if (place - first > 2 * Behind) {
    bytes.erase(0, size_t(place - Behind - first));
    first = place - Behind;
  }
  return count;
}

// Waits until the bytes at the reading position are loaded. Returns false at the end of the file or if
// loading has failed.
bool WebStream::AwaitBytes(std::unique_lock<std::mutex>& guard) {
  while (!isClosed && (size < 0 || place < size)) {
    if (isHeld && End() - place < Ahead / 2) {
      isHeld = false;
      RunOnMain([self = shared_from_this()] { self->call.Hold(false); });
    }
    if (place >= first && place < End()) return true;
    hasFailed |= isRefused;
    if (hasFailed) return false;
    if (!isComing || place < first || place > End() + Near) Request(place);
    changed.wait(guard);
  }
  return false;
}

void WebStream::Seek(int64_t offset) {
  std::lock_guard guard(lock);
  place = offset;
}

int64_t WebStream::Size() {
  std::unique_lock guard(lock);
  if (size < 0) AwaitBytes(guard);
  return size;
}

void WebStream::Close() {
  std::lock_guard guard(lock);
  if (std::exchange(isClosed, true)) return;
  ++requests;
  changed.notify_all();
  RunOnMain([self = shared_from_this()] { self->call.Cancel(); });
}

bool WebStream::HasFailed() {
  std::lock_guard guard(lock);
  return hasFailed;
}

void WebStream::Request(int64_t offset) {
  if (offset != End()) {
    bytes.clear();
    first = offset;
  }
  isComing = true;
  isHeld = false;
  RunOnMain([self = shared_from_this(), number = ++requests, offset] { self->Send(number, offset); });
}

void WebStream::Send(int number, int64_t offset) {
  if (std::lock_guard guard(lock); number != requests) return;
  auto self = shared_from_this();
  call.Cancel();
  call = sprout::Send({.url = url,
                       .headers = {{"Range", fmt::format("bytes={}-", offset)}},
                       .stallLimit = StallLimit,
                       .receive = [=](std::string piece) { return self->Receive(number, piece); },
                       .begin = [=](int status, int64_t length) { self->Begin(number, status, length); }},
                      [=](WebReply reply) { self->Finish(number, reply); });
  if (!call.IsRunning()) Finish(number, {.error = "the program ends"});
}

void WebStream::Begin(int number, int status, int64_t length) {
  std::lock_guard guard(lock);
  if (number != requests) return;
  isRefused = status != 200 && status != 206;
  surplus = status == 200 ? End() : 0;
  if (!isRefused && length >= 0) size = End() - surplus + length;
}

bool WebStream::Receive(int number, const std::string& piece) {
  std::lock_guard guard(lock);
  if (number != requests || isRefused) return false;
  const int64_t skipped = std::min(surplus, int64_t(piece.size()));
  surplus -= skipped;
  bytes.append(piece, size_t(skipped));
  isHeld = End() - place > Ahead;
  call.Hold(isHeld);
  changed.notify_all();
  return true;
}

// Handles the end of a request. If it has broken off, another request may follow, unless two in a row break
// off at nearly the same byte.
void WebStream::Finish(int number, const WebReply& reply) {
  std::lock_guard guard(lock);
  if (number != requests) return;
  isComing = false;
  if (reply.Good()) {
    size = End();
  } else {
    isRefused |= lastBreak >= 0 && std::abs(End() - lastBreak) < Behind;
    lastBreak = End();
    LogInfo("a video's request ends at byte {}: status {} {}", End(), reply.status, reply.error);
  }
  changed.notify_all();
}

}  // namespace sprout
