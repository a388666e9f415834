#pragma once
// A file on the web, read like one on the disk. Its bytes come through the web layer, by range requests; only
// a few megabytes around the reader's place are kept. The reader waits, so it must not be the main thread.
#include <condition_variable>
#include <cstdint>
#include <memory>
#include <mutex>
#include <span>
#include <string>

#include "engine/web/Web.h"

namespace sprout {

class WebStream : public std::enable_shared_from_this<WebStream> {
 public:
  explicit WebStream(std::string url) : url(std::move(url)) {}

  int64_t Read(std::span<char> to);  // how many bytes; 0 at the end, -1 when they cannot be had
  void Seek(int64_t offset);
  int64_t Size();    // -1 when the server does not tell
  void Close();      // from any thread; a reader that waits gives up
  bool HasFailed();  // bytes were needed that did not come

 private:
  bool AwaitBytes(std::unique_lock<std::mutex>& guard);
  void Request(int64_t offset);
  int64_t End() const { return first + int64_t(bytes.size()); }

  // Called on the main thread.
  void Send(int number, int64_t offset);
  void Begin(int number, int status, int64_t length);
  bool Receive(int number, const std::string& piece);
  void Finish(int number, const WebReply& reply);
  WebCall call;

  const std::string url;
  std::mutex lock;  // for all that follows
  std::condition_variable changed;
  std::string bytes;  // of the file, from `first` on
  int64_t first = 0, place = 0, size = -1;
  int64_t surplus = 0;     // what a server without ranges sends before the wanted bytes
  int64_t lastBreak = -1;  // where a request broke off
  int requests = 0;        // the newest one counts
  bool isComing = false, isRefused = false, isHeld = false, isClosed = false, hasFailed = false;
};

}  // namespace sprout
