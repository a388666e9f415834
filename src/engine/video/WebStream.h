#pragma once
// Reads a file from the web like one on the disk. It uses HTTP range requests and keeps only a few megabytes
// around the current position. Reading blocks, so don't call it on the main thread.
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

  int64_t Read(std::span<char> to);  // reads bytes and returns their number; 0 at the end, -1 on failure
  void Seek(int64_t offset);
  int64_t Size();    // the size of the file in bytes; -1 if the server doesn't tell it
  void Close();      // closes the stream and ends a waiting Read; may be called from any thread
  bool HasFailed();  // true if bytes that were needed could not be loaded

 private:
  bool AwaitBytes(std::unique_lock<std::mutex>& guard);
  void Request(int64_t offset);
  int64_t End() const { return first + int64_t(bytes.size()); }

  // Send, Begin, Receive and Finish always run on the main thread.
  void Send(int number, int64_t offset);
  void Begin(int number, int status, int64_t length);
  bool Receive(int number, const std::string& piece);
  void Finish(int number, const WebReply& reply);
  WebCall call;

  const std::string url;
  std::mutex lock;  // a mutex that protects all fields below it
  std::condition_variable changed;
  std::string bytes;  // the loaded part of the file, which begins at the offset `first`
  int64_t first = 0, place = 0, size = -1;
  // The number of received bytes to skip, because a server without range requests always sends the whole
  // file.
  int64_t surplus = 0;
  int64_t lastBreak = -1;  // the offset at which the last broken request ended
  int requests = 0;        // the number of the latest request; results of earlier ones are ignored
  bool isComing = false, isRefused = false, isHeld = false, isClosed = false, hasFailed = false;
};

}  // namespace sprout
