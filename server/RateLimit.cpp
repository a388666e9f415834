#include "RateLimit.h"

#include <ctime>

#include "Store.h"
#include "engine/core/Json.h"

namespace sprout::server {

// Returns a time that moves forward by `seconds` seconds with each use of the limited action. A use is
// refused if it would move this time into the future.
int64_t RateLimit::UsedUntil() const {
  const int64_t now = time(nullptr), unused = now - atOnce * seconds;
  const int64_t used = IntOf(ParseJson(call.store.Recall(key)).ValueOr({})["at"]);
  // If the time is in the future, the clock was set back since.
  return used > now ? unused : std::max(used, unused);
}
bool RateLimit::HasRoom() const { return UsedUntil() + seconds <= time(nullptr); }
void RateLimit::Add() const { call.store.Remember(key, WriteJson(Fields({{"at", UsedUntil() + seconds}}))); }

}  // namespace sprout::server
