#pragma once
// Downloads pictures and sounds and decodes them on a worker:
//
//   Asset<Picture> cover = co_await FetchPicture(url, 20);   // null if it can't be loaded
#include "engine/core/Task.h"
#include "engine/draw/Picture.h"
#include "engine/sound/Clip.h"
#include "engine/web/Web.h"

namespace sprout {

// A running request. A task waits for the result with co_await. If the task is stopped, the request is
// cancelled.
template <class T>
class Fetching : public Awaited<T> {
 public:
  Fetching(Awaited<T> answer, WebCall call) : Awaited<T>(std::move(answer)), call(std::move(call)) {}
  Fetching(const Fetching&) = delete;
  ~Fetching() { call.Cancel(); }

 private:
  WebCall call;
};

// Download a picture or a sound. `timeout` is in seconds; 0 means that there is no time limit. The width and
// height of the picture are divided by `shrink`.
Fetching<Asset<Picture>> FetchPicture(const std::string& url, double timeout, int shrink = 1);
Fetching<Asset<Clip>> FetchClip(const std::string& url, double timeout);
Fetching<WebReply> FetchReply(WebRequest request);

// True if the address begins with http or https. Use it for addresses that come from a server, because these
// must not refer to local files.
bool IsWebAddress(std::string_view url);
// Returns the seconds to wait after this number of failures before the next attempt: 0.5, 1, 2 and so on, up
// to 16.
double RetryPause(int failures);

}  // namespace sprout
