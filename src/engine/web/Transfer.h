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
  bool delivering = false;           // a callback is running; main thread only
  bool onHold = false;               // the receiver has paused the reply; main thread only
  std::atomic<bool> running = true;  // false once the request is answered or cancelled
  std::atomic<float> progress = 0;

  std::mutex lock;  // protects all fields below
  WebReply reply;   // when streaming, its body holds the bytes that the main thread has not taken yet
  int64_t length = -1;
  bool begun = false, told = false;  // the body has begun; the receiver has been told
  bool held = false;                 // the transfer is paused until the main thread has taken some bytes
  bool ended = false;
  bool scheduled = false;  // a call of Deliver is scheduled
};
using Call = std::shared_ptr<WebCall::Body>;

// Passes new data to the receiver, and in the end the answer. Main thread only.
void Deliver(const Call& call);

class Transfer {
 public:
  explicit Transfer(Call call) : call(std::move(call)) {}
  ~Transfer();
  Transfer(const Transfer&) = delete;
  Transfer& operator=(const Transfer&) = delete;

  void Open();
  bool ReadFile();           // reads the file's next piece; false if nothing can be read now
  void Continue();           // resumes a paused transfer
  void End(int curlResult);  // ends the transfer; later data is ignored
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
  void Begin();  // called when all headers have arrived
  bool MayTake();
  bool Take(std::string_view bytes);  // returns false if the reply is too long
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
  std::string form;  // the encoded form
  std::string message = std::string(256, 0);
  int64_t seen = 0;                            // the number of bytes sent and received
  std::chrono::steady_clock::time_point last;  // the time when `seen` last grew
  bool held = false, ended = false, refused = false;
};

}  // namespace sprout
