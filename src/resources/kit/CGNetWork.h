#pragma once
// Functions that send a single GET request. A failed request is neither repeated nor shown to the user. The
// callback receives whether the request has succeeded.
#include "ui/pictures/WebMedia.h"

namespace sprout::CGNetWork {

template <class T>
using Callback = std::function<void(bool isOk, T value)>;

// Requests only the status and the headers of an address. The contents are not downloaded.
inline Task GetHttp(std::string uri, Callback<WebReply> WebClient) {
  WebRequest request{.url = uri, .timeout = 20};
  request.receive = [](const std::string&) { return true; };
  const WebReply reply = co_await FetchReply(std::move(request));
  if (WebClient) WebClient(reply.Good(), reply.Good() ? reply : WebReply());
}

// Only tells whether the address can be loaded. It works with the type WebReply; for any other type, no
// request is sent.
template <class T>
Task Get(std::string uri, Callback<T> WebClient) {
  if constexpr (std::is_same_v<T, WebReply>)
    co_await GetHttp(uri,
                     [WebClient](bool isOk, const WebReply&) { WebClient ? WebClient(isOk, {}) : void(); });
  co_return;
}

inline Task GetMp3ToAudioClip(std::string uri, Callback<Asset<Clip>> clip) {
  const Asset<Clip> sound = co_await FetchClip(uri, 20);
  if (clip) clip(bool(sound), sound);
}

inline Task GetPngToTexture2D(std::string uri, Callback<Asset<Picture>> texture2d) {
  const Asset<Picture> picture = co_await FetchPicture(uri, 0);
  if (texture2d) texture2d(bool(picture), picture);
}

}  // namespace sprout::CGNetWork
