/*
 * Keeps an event's listeners in the order they were added and calls them from a copied list, with
 * `gone` marking those removed meanwhile.
 */
#include "engine/core/Event.h"

namespace sprout {

EventBase::~EventBase() = default;

int EventBase::Adopt(Entry* entry) {
  listeners.emplace_back(entry);
  return entry->token = ++lastToken;
}

void EventBase::Remove(int token) {
  for (auto& entry : listeners)
    if (entry->token == token) entry->gone = true;
  std::erase_if(listeners, [&](auto& entry) { return entry->token == token; });
}

void EventBase::Clear() {
  for (auto& entry : listeners) entry->gone = true;
  listeners.clear();
}

void EventBase::CallEach(void (*call)(Entry& entry, void* context), void* context) const {
  // Copies the list of listeners, because a listener may change it or destroy the event.
  auto present = listeners;
  for (auto& entry : present) {
    // A listener removed during this round is still in the copy, so only its flag prevents the
    // call. One added now waits for the next round.
    if (entry->gone) continue;
    try {
      call(*entry, context);
    } catch (...) {
      LogException("event");
    }
  }
}

template class Event<>;
template class Event<bool>;
template class Event<int>;
template class Event<float>;
template class Event<std::string>;
template class Event<Vec2>;

}  // namespace sprout
