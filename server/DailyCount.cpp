/*
 * Stores a count together with its UTC day number, so a count from another day simply reads as 0
 * and the next Add starts anew.
 */
#include "DailyCount.h"

#include <ctime>

#include "Store.h"
#include "engine/core/Json.h"

namespace sprout::server {

static int64_t Today() { return time(nullptr) / 86400; }

int64_t DailyCount::Count() const {
  const Value kept = ParseJson(call.store.Recall(key)).ValueOr({});
  return IntOf(kept["day"]) == Today() ? IntOf(kept["count"]) : 0;
}

void DailyCount::Add(int64_t more) const {
  call.store.Remember(key, WriteJson(Fields({{"day", Today()}, {"count", Count() + more}})));
}

}  // namespace sprout::server
