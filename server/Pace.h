#pragma once
// Lets something happen `atOnce` times in a row, and after that once in so many seconds. What was not used
// comes back at the same pace.
#include <string>

#include "Call.h"

namespace sprout::server {

struct Pace {
  Call& call;
  std::string key;
  int64_t atOnce, seconds;

  bool HasRoom() const;
  void Add() const;

 private:
  int64_t UsedUntil() const;
};

}  // namespace sprout::server
