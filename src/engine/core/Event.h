#pragma once
// A list of listeners on a component: button clicks, ends of animations. Listeners may come and go while
// it is being raised; one that throws ends only itself. Scene files and scripts bind to it as well.
#include <functional>
#include <memory>
#include <span>
#include <vector>

#include "engine/core/Convert.h"
#include "engine/core/Log.h"

namespace sprout {

using Action = std::function<void()>;

class EventBase {
 public:
  virtual ~EventBase() = default;
  virtual int Bind(std::function<void(std::span<const Value>)> listener) = 0;
  virtual void Remove(int token) = 0;
  virtual void Clear() = 0;
};

template <class... A>
class Event final : public EventBase {
 public:
  using Listener = std::function<void(A...)>;

  int Add(Listener listener) {
    listeners.push_back(std::make_shared<Entry>(++lastToken, std::move(listener)));
    return lastToken;
  }
  void Set(Listener listener) {
    Clear();
    if (listener) Add(std::move(listener));
  }  // the only one from now on
  void Remove(int token) override {
    for (auto& entry : listeners)
      if (entry->token == token) entry->gone = true;
    std::erase_if(listeners, [&](auto& entry) { return entry->token == token; });
  }
  void Clear() override {
    for (auto& entry : listeners) entry->gone = true;
    listeners.clear();
  }
  bool IsEmpty() const { return listeners.empty(); }
  void Raise(A... a) const {
    auto present = listeners;
    for (auto& entry : present) {
      if (entry->gone) continue;
      try {
        entry->call(a...);
      } catch (...) {
        LogException("event");
      }
    }
  }
  int Bind(std::function<void(std::span<const Value>)> listener) override {
    return Add([listener = std::move(listener)](A... a) {
      std::vector<Value> values{Conversion<std::decay_t<A>>::To(a)...};
      listener(values);
    });
  }

 private:
  struct Entry {
    int token;
    Listener call;
    bool gone = false;
    Entry(int token, Listener call) : token(token), call(std::move(call)) {}
  };
  std::vector<std::shared_ptr<Entry>> listeners;
  int lastToken = 0;
};

}  // namespace sprout
