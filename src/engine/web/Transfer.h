#pragma once
// The transfer of one request, over the network or from a file. Used only by the network thread.
#include <atomic>
#include <chrono>
#include <cstdio>
#include <memory>
#include <mutex>
#include <string>
#include <string_view>

#include "engine/web/Web.h"

struct curl_slist;
struct curl_mime;

namespace sprout {

// The state of a request, shared by the main thread and the network thread.
struct WebCall::Body {
  Body(WebRequest sent, std::function<void(WebReply)> answer)
      : request(std::move(sent)),
        answer(std::move(answer)),
        streams(request.receive != nullptr),
        watched(streams || request.begin) {}

  WebRequest request;
  std::function<void(WebReply)> answer;
  const bool streams, watched;
  bool delivering = false;  // true while a callback of the request is running; used only on the main thread
  bool onHold = false;      // true while the receiver has paused the reply; used only on the main thread
  std::atomic<bool> running = true;  // false once the request was answered or cancelled
  std::atomic<float> progress = 0;

  std::mutex lock;  // a mutex that protects all fields below it
  // The reply; if it is streamed, its body holds only the bytes that the main thread has not taken yet.
  WebReply reply;
  int64_t length = -1;
  // `begun`: the reply's body has begun to arrive; `told`: the receiver was informed of that.
  bool begun = false, told = false;
  bool held = false;  // true while the transfer is paused, until the main thread has taken some bytes
  bool ended = false;
  bool scheduled = false;  // true while a call of Deliver is scheduled
};
using Call = std::shared_ptr<WebCall::Body>;

// Passes new data to the receiver of the reply, and finally the answer. Main thread only.
void Deliver(const Call& call);

class Transfer {
 public:
  explicit Transfer(Call call) : call(std::move(call)) {}
  ~Transfer();
  Transfer(const Transfer&) = delete;
  Transfer& operator=(const Transfer&) = delete;

  void Open();
  bool ReadFile();           // reads the next piece of a local file; false if nothing can be read now
  void Continue();           // resumes a paused transfer
  void End(int curlResult);  // ends the transfer; data that arrive later are ignored
  void End(std::string error);
  bool HasEnded() const { return ended; }
  double Patience() const;  // seconds until the transfer counts as stalled; a huge number if it never does

  void* easy = nullptr;  // curl's easy handle; null for a file

 private:
  void OpenFile(const std::string& path);
  void OpenAddress();
  void SetContent();
  void SetHeaders();
  template <class T>
  void Set(int option, T value);

  void TakeHeader(std::string_view line);
  void Begin();  // called when all headers of the reply have arrived
  bool MayTake();
  bool Take(std::string_view bytes);  // adds bytes to the reply; returns false if it gets too long
  bool IsTrusted();
  static size_t OnHeader(char* bytes, size_t, size_t size, void* self);
  static size_t OnBody(char* bytes, size_t, size_t size, void* self);
  static int OnProgress(void* self, int64_t size, int64_t now, int64_t, int64_t sent);
  static int OnConnected(void* self, char*, char*, int, int);

  const Call call;
  std::FILE* file = nullptr;
  curl_slist* headers = nullptr;
  curl_slist* connectTo = nullptr;
  curl_mime* parts = nullptr;
  std::string form;  // the request's form fields, URL-encoded
  std::string message = std::string(256, 0);
  int64_t seen = 0;                            // the number of bytes sent and received so far
  std::chrono::steady_clock::time_point last;  // the time when a byte was last sent or received
  bool held = false, ended = false, refused = false;
};

}  // namespace sprout
