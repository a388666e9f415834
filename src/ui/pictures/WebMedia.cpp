/*
 * Fetch joins a request and a decoder: `prepare` decodes a good reply into a shared slot, and the
 * final callback hands the content of that slot to the waiting task. FetchPicture and FetchClip
 * supply the decoders, while FetchReply passes the raw reply on.
 */
#include "ui/pictures/WebMedia.h"

#include "engine/files/ScriptReach.h"

namespace sprout {
namespace {

template <class T>
Fetching<Asset<T>> Fetch(const std::string& url, double timeout,
                         std::function<std::shared_ptr<T>(const std::string& bytes)> decode) {
  auto made = std::make_shared<std::shared_ptr<T>>();
  WebRequest request{.url = MayShowMedia(url) ? url : "", .timeout = timeout};
  request.prepare = [made, decode](const WebReply& reply) {
    // After a failed request or a failed decoding the slot stays null, and that null is the
    // answer.
    if (reply.Good()) *made = decode(reply.body);
  };
  Awaited<Asset<T>> answer;
  return {answer, Send(std::move(request), [made, answer](const WebReply&) { answer(*made); })};
}

}  // namespace

Fetching<Asset<Picture>> FetchPicture(const std::string& url, double timeout, int shrink) {
  return Fetch<Picture>(url, timeout, [url, shrink](const std::string& bytes) {
    const std::shared_ptr<Picture> whole = Picture::Decode(bytes, url).ValueOr({});
    if (!whole || shrink == 1) return whole;
    // Whole-number division rounds down: a width of 101 with a `shrink` of 2 becomes 50.
    return whole->Scaled(whole->width() / shrink, whole->height() / shrink);
  });
}

Fetching<Asset<Clip>> FetchClip(const std::string& url, double timeout) {
  return Fetch<Clip>(url, timeout,
                     [url](const std::string& bytes) { return Clip::Decode(bytes, url).ValueOr({}); });
}

Fetching<WebReply> FetchReply(WebRequest request) {
  Awaited<WebReply> answer;
  return {answer, Send(std::move(request), answer)};
}

bool IsWebAddress(std::string_view url) { return url.starts_with("https://") || url.starts_with("http://"); }

// One failure gives 0.25 * 2 = 0.5, six or more give 0.25 * 64 = 16.
double RetryPause(int failures) { return 0.25 * (1 << std::clamp(failures, 1, 6)); }

}  // namespace sprout
