#pragma once
// Time in tests. The game's own passes as fast as its frames are computed; what workers and servers do is
// waited for.
#include <chrono>
#include <cmath>
#include <thread>

#include "engine/core/Clock.h"
#include "engine/core/Frame.h"
#include "engine/core/Workers.h"

namespace sprout {

using namespace std::chrono_literals;

inline void Pass(double seconds, double frame = 0.02) {
  for (long i = std::lround(seconds / frame); i > 0; --i) RunFrame(frame);
}

// Takes results and replies until `done` holds, but lets no frame go by. False when it takes too long.
template <class Done>
bool Await(Done done, std::chrono::milliseconds most = 8s) {
  for (auto end = std::chrono::steady_clock::now() + most; !done(); std::this_thread::sleep_for(100us)) {
    RunMainQueue();
    if (std::chrono::steady_clock::now() > end) return false;
  }
  return true;
}

// Lets frames go by until `done` holds.
template <class Done>
bool PassUntil(Done done, double frame = 0.016) {
  return Await([&] {
    if (done()) return true;
    RunFrame(frame);
    return false;
  });
}

// For how many seconds this thread computes, however busy the machine is with other things.
template <class Call>
double Effort(Call&& call) {
  const double before = Clock::CpuSeconds();
  call();
#if __has_feature(address_sanitizer)
  return (Clock::CpuSeconds() - before) / 5;  // the sanitizers' own checks take the rest
#else
  return Clock::CpuSeconds() - before;
#endif
}

}  // namespace sprout
