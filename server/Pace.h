#pragma once
// A rate limiter: allows something `atOnce` times in a row, then once every `seconds` seconds. Unused
// allowance accumulates again at the same rate.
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
