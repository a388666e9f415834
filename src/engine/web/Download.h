#pragma once
// Loads pictures, sounds and other resources from a web or file URL.
#include <functional>
#include <memory>
#include <optional>
#include <string>
#include <utility>

#include "engine/core/Log.h"
#include "engine/core/Resource.h"
#include "engine/web/Web.h"

namespace sprout {

// Loads a resource and decodes it on a worker. If that fails, `answer` gets null; the reply then says why and
// holds the bytes.
template <class T>
WebCall Download(WebRequest request, std::function<void(std::shared_ptr<T>, const WebReply&)> answer) {
  auto made = std::make_shared<std::shared_ptr<T>>();
  request.prepare = [made, path = request.url.substr(0, request.url.find('?'))](const WebReply& reply) {
    if (!reply.Good()) return;
    if (auto decoded = T::Decode(reply.body, path)) *made = *decoded;
    else LogWarning("{}", decoded.error().detail);
  };
  return Send(std::move(request), [made, answer = std::move(answer)](const WebReply& reply) {
    answer(reply.Good() ? std::exchange(*made, nullptr) : nullptr, reply);
  });
}

}  // namespace sprout
