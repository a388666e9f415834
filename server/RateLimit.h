#pragma once
// Limits how often something can happen: `atOnce` times immediately, and then once in `seconds` seconds.
// After a pause, several uses at once are possible again.
#include <string>

#include "Call.h"

namespace sprout::server {

struct RateLimit {
  Call& call;
  std::string key;
  int64_t atOnce, seconds;

  bool HasRoom() const;
  void Add() const;

 private:
  int64_t UsedUntil() const;
};

}  // namespace sprout::server
