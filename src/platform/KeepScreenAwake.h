#pragma once
// Prevents the device from switching off the screen. Use it for screens on which the child may watch or think
// for a long time without touching anything.
#include "engine/device/HostDevice.h"

namespace sprout {

inline void KeepScreenAwake() {
  constexpr int NeverSleep = -1;
  HostDevice::Ask("SetSleepTimeout", {NeverSleep});
}

}  // namespace sprout
