#pragma once
// One request on its way, from the network or from a file. For the network thread only.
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
  bool delivering = false;           // a callback is running; main thread
  bool onHold = false;               // the receiver has enough for now; main thread
  std::atomic<bool> running = true;  // until it is answered or cancelled
  std::atomic<float> progress = 0;

  std::mutex lock;  // for all that follows
  WebReply reply;   // when streaming, its body is what waits for the main thread
  int64_t length = -1;
  bool begun = false, told = false;  // the body begins; the receiver knows
  bool held = false;                 // the transfer waits until the main thread has taken something
  bool ended = false;
  bool scheduled = false;  // Deliver will run
};
using Call = std::shared_ptr<WebCall::Body>;

// Hands over on the main thread what has come since the last time, the answer at last.
void Deliver(const Call& call);

class Transfer {
 public:
  explicit Transfer(Call call) : call(std::move(call)) {}
  ~Transfer();
  Transfer(const Transfer&) = delete;
  Transfer& operator=(const Transfer&) = delete;

  void Open();
  bool ReadFile();           // its next piece; false when there is none to read now
  void Continue();           // after it was held
  void End(int curlResult);  // nothing more is taken from here on
  void End(std::string error);
  bool HasEnded() const { return ended; }
  double Patience() const;  // seconds until it counts as stalled; very many when it never does

  void* easy = nullptr;  // curl's handle, none for a file

 private:
  void OpenFile(const std::string& path);
  void OpenAddress();
  void SetContent();
  void SetHeaders();
  template <class T>
  void Set(int option, T value);

  void TakeHeader(std::string_view line);
  void Begin();  // the head of the reply is complete
  bool MayTake();
  bool Take(std::string_view bytes);  // false when the reply is too long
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
  std::string form;  // as it is sent
  std::string message = std::string(256, 0);
  int64_t seen = 0;                            // bytes sent and received
  std::chrono::steady_clock::time_point last;  // when that grew
  bool held = false, ended = false, refused = false;
};

}  // namespace sprout
