#pragma once
// Counts how often something has happened today, for limits such as ten text messages in a day.
#include <string>

#include "Call.h"

namespace sprout::server {

struct DailyCount {
  Call& call;
  std::string key;
  int64_t most;

  int64_t Count() const;
  bool HasRoom(int64_t more = 1) const { return Count() + more <= most; }
  void Add(int64_t more = 1) const;
};

}  // namespace sprout::server
