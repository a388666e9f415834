#pragma once
// Downloads pictures and sounds and decodes them on a worker:
//
//   Asset<Picture> cover = co_await FetchPicture(url, 20);   // null if it can't be loaded
#include "engine/core/Task.h"
#include "engine/draw/Picture.h"
#include "engine/sound/Clip.h"
#include "engine/web/Web.h"

namespace sprout {

// A request that a task can await. Stopping the task cancels the request.
template <class T>
class Fetching : public Awaited<T> {
 public:
  Fetching(Awaited<T> answer, WebCall call) : Awaited<T>(std::move(answer)), call(std::move(call)) {}
  Fetching(const Fetching&) = delete;
  ~Fetching() { call.Cancel(); }

 private:
  WebCall call;
};

// `timeout` is in seconds; 0 means none. The picture's width and height are divided by `shrink`.
Fetching<Asset<Picture>> FetchPicture(const std::string& url, double timeout, int shrink = 1);
Fetching<Asset<Clip>> FetchClip(const std::string& url, double timeout);
Fetching<WebReply> FetchReply(WebRequest request);

bool IsWebAddress(
    std::string_view url);        // checks addresses from servers, which must not refer to local files
double RetryPause(int failures);  // the seconds to wait before the next attempt: 0.5, 1, 2 … 16

}  // namespace sprout
