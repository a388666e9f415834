#pragma once
// Pictures and sounds from the web, decoded and shrunk by a worker:
//
//   Asset<Picture> cover = co_await FetchPicture(url, 20);   // none when it cannot be had
#include "engine/core/Task.h"
#include "engine/draw/Picture.h"
#include "engine/sound/Clip.h"
#include "engine/web/Web.h"

namespace sprout {

// An awaitable request. It ends with its task, so a task that is stopped leaves nothing running.
template <class T>
class Fetching : public Awaited<T> {
 public:
  Fetching(Awaited<T> answer, WebCall call) : Awaited<T>(std::move(answer)), call(std::move(call)) {}
  Fetching(const Fetching&) = delete;
  ~Fetching() { call.Cancel(); }

 private:
  WebCall call;
};

// Time-outs are seconds, 0 for none. `shrink` divides width and height.
Fetching<Asset<Picture>> FetchPicture(const std::string& url, double timeout, int shrink = 1);
Fetching<Asset<Clip>> FetchClip(const std::string& url, double timeout);
Fetching<WebReply> FetchReply(WebRequest request);

bool IsWebAddress(
    std::string_view url);        // what a server names may be nothing else, such as a file of this device
double RetryPause(int failures);  // seconds before the next try: 0.5, 1, 2 … 16

}  // namespace sprout
