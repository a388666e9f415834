#pragma once
// Keeps the screen from switching off. For screens on which a child may watch or think for a while without
// touching.
#include "engine/device/HostDevice.h"

namespace sprout {

inline void KeepScreenAwake() {
  constexpr int NeverSleep = -1;
  HostDevice::Ask("SetSleepTimeout", {NeverSleep});
}

}  // namespace sprout
