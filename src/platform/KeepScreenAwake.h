#pragma once
// For screens on which a child may only watch or think for a while.
#include "engine/device/HostDevice.h"

namespace sprout {

inline void KeepScreenAwake() {
  constexpr int NeverSleep = -1;
  HostDevice::Ask("SetSleepTimeout", {NeverSleep});
}

}  // namespace sprout
