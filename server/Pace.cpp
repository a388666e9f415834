#include "Pace.h"

#include <ctime>

#include "Store.h"

namespace sprout::server {

// Each time the limited action happens, it takes up a period of `seconds` seconds, one after the other.
// Returns the end of the last period. The action is allowed again if a whole period fits between this time
// and now.
int64_t Pace::UsedUntil() const {
  const int64_t now = time(nullptr);
  return std::clamp<int64_t>(atoll(call.store.Recall(key).c_str()), now - atOnce * seconds, now);
}
bool Pace::HasRoom() const { return UsedUntil() + seconds <= time(nullptr); }
void Pace::Add() const { call.store.Remember(key, std::to_string(UsedUntil() + seconds)); }

}  // namespace sprout::server
