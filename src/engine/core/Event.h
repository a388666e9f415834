#pragma once
// A list of listeners on a component, for example for button clicks or ends of animations. Listeners may be
// added and removed while the event is raised. One that throws doesn't keep the others from being called.
// Scene files and scripts can bind to events, too.
#include <functional>
#include <memory>
#include <span>
#include <vector>

#include "engine/core/Convert.h"
#include "engine/core/Log.h"

namespace sprout {

using Action = std::function<void()>;

// The part of Event that isn't a template, because each instantiation would slow down the build.
class EventBase {
 public:
  virtual ~EventBase();
  virtual int Bind(std::function<void(std::span<const Value>)> listener) = 0;
  void Remove(int token);
  void Clear();
  bool IsEmpty() const { return listeners.empty(); }

 protected:
  struct Entry {
    virtual ~Entry() = default;
    int token = 0;
    bool gone = false;
  };
  int Adopt(Entry* entry);
  void CallEach(void (*call)(Entry& entry, void* context), void* context) const;

 private:
  std::vector<std::shared_ptr<Entry>> listeners;
  int lastToken = 0;
};

template <class... A>
class Event final : public EventBase {
 public:
  using Listener = std::function<void(A...)>;

  int Add(Listener listener) { return Adopt(new Typed(std::move(listener))); }
  // Replaces all listeners of the event by a single new one.
  void Set(Listener listener) {
    Clear();
    if (listener) Add(std::move(listener));
  }
  void Raise(A... a) const {
    auto call = [&](Entry& entry) { static_cast<Typed&>(entry).call(a...); };
    CallEach([](Entry& entry, void* context) { (*static_cast<decltype(call)*>(context))(entry); }, &call);
  }
  int Bind(std::function<void(std::span<const Value>)> listener) override {
    return Add([listener = std::move(listener)](A... a) {
      std::vector<Value> values{Conversion<std::decay_t<A>>::To(a)...};
      listener(values);
    });
  }

 private:
  struct Typed : Entry {
    explicit Typed(Listener call) : call(std::move(call)) {}
    Listener call;
  };
};

extern template class Event<>;
extern template class Event<bool>;
extern template class Event<int>;
extern template class Event<float>;
extern template class Event<std::string>;
extern template class Event<Vec2>;

}  // namespace sprout
