#include "Pace.h"

#include <ctime>

#include "Store.h"

namespace sprout::server {

// Returns the time up to which the allowance is used. Each use moves it forward by `seconds`. While it lies
// in the past, further uses are allowed.
int64_t Pace::UsedUntil() const {
  const int64_t now = time(nullptr);
  return std::clamp<int64_t>(atoll(call.store.Recall(key).c_str()), now - atOnce * seconds, now);
}
bool Pace::HasRoom() const { return UsedUntil() + seconds <= time(nullptr); }
void Pace::Add() const { call.store.Remember(key, std::to_string(UsedUntil() + seconds)); }

}  // namespace sprout::server
