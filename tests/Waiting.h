#pragma once
// Time in tests. Game time passes as fast as its frames can be computed; for workers and servers, the test
// really waits.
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

// Receives results and replies until `done` returns true, without running frames. Returns false after a
// time-out.
template <class Done>
bool Await(Done done, std::chrono::milliseconds most = 60s) {
  for (auto end = std::chrono::steady_clock::now() + most; !done(); std::this_thread::sleep_for(100us)) {
    RunMainQueue();
    if (std::chrono::steady_clock::now() > end) return false;
  }
  return true;
}

// Runs frames until `done` returns true.
template <class Done>
bool PassUntil(Done done, double frame = 0.016) {
  return Await([&] {
    if (done()) return true;
    RunFrame(frame);
    return false;
  });
}

// The processor seconds that this thread needs for a call, however busy the machine is.
template <class Call>
double Effort(Call&& call) {
  const double before = Clock::CpuSeconds();
  call();
#if __has_feature(address_sanitizer)
  return (Clock::CpuSeconds() - before) / 5;  // the address sanitizer makes code about five times slower
#else
  return Clock::CpuSeconds() - before;
#endif
}

}  // namespace sprout
