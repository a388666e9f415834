#pragma once
// The message bus: a name and up to three arguments, delivered at once on the main thread. Listeners whose
// parameters don't match the arguments are skipped. Listeners may be added and removed during a delivery.
#include <functional>
#include <span>
#include <string>
#include <string_view>

#include "engine/core/Convert.h"

namespace sprout {

// A registered listener. Destroying the subscription removes the listener, so keep it as a member.
class [[nodiscard]] Subscription {
 public:
  Subscription() = default;
  explicit Subscription(int token) : token(token) {}
  Subscription(Subscription&& other) noexcept : token(std::exchange(other.token, 0)) {}
  Subscription& operator=(Subscription&& other) noexcept {
    std::swap(token, other.token);
    return *this;
  }
  ~Subscription() { Cancel(); }
  void Cancel();
  // Gives up the ownership of the listener and returns its token. The listener stays registered until
  // RemoveListener or DropListeners removes it.
  int Release() { return std::exchange(token, 0); }
  Subscription Lasting() &&;  // marks the listener of a service, so that DropListeners keeps it

 private:
  int token = 0;
};

namespace Bus {
// A listener returns false if a message's arguments don't match its parameters.
using Listener = std::function<bool(std::span<const Value>)>;
int AddListener(std::string_view name, Listener listener);
void RemoveListener(int token);
void SendValues(std::string_view name, std::span<const Value> arguments);
// Removes all listeners, except those of services and those for messages whose names begin with
// `exceptPrefix`.
void DropListeners(std::string_view exceptPrefix = {});

template <class... A>
Subscription ListenAs(std::string_view name, std::function<void(A...)> call) {
  return Subscription(AddListener(name, [call = std::move(call)](std::span<const Value> arguments) {
    std::tuple<std::decay_t<A>...> converted;
    if (arguments.size() != sizeof...(A)) return false;
    bool fits = [&]<size_t... I>(std::index_sequence<I...>) {
      return (Conversion<std::decay_t<A>>::From(arguments[I], std::get<I>(converted), nullptr) && ...);
    }(std::index_sequence_for<A...>());
    if (fits) std::apply(call, converted);
    return fits;
  }));
}
// Adds a listener: auto subscription = Bus::Listen("Gold_updated", [this](int gold) { … });
template <class Call>
Subscription Listen(std::string_view name, Call call) {
  return []<class... A>(std::string_view name, std::function<void(A...)> call) {
    return ListenAs<A...>(name, std::move(call));
  }(name, std::function(std::move(call)));
}
template <class... A>
void Send(std::string_view name, const A&... a) {
  std::array<Value, sizeof...(A)> arguments{Conversion<std::decay_t<A>>::To(a)...};
  SendValues(name, arguments);
}
inline void Send(std::string_view name, const char* text) { SendValues(name, std::array{Value(text)}); }
}  // namespace Bus

}  // namespace sprout
