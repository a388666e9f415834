#include "RateLimit.h"

#include <ctime>

#include "Store.h"

namespace sprout::server {

// Returns a time that moves forward by `seconds` seconds with each use of the limited action. A use is
// refused if it would move this time into the future.
int64_t RateLimit::UsedUntil() const {
  const int64_t now = time(nullptr);
  return std::clamp<int64_t>(atoll(call.store.Recall(key).c_str()), now - atOnce * seconds, now);
}
bool RateLimit::HasRoom() const { return UsedUntil() + seconds <= time(nullptr); }
void RateLimit::Add() const { call.store.Remember(key, std::to_string(UsedUntil() + seconds)); }

}  // namespace sprout::server
