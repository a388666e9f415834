/*
 * Asks the operating system for its facts on the first call and keeps them.
 */
#include "platform/SystemFacts.h"

#include <sys/utsname.h>
#include <unistd.h>

#include "engine/device/HostDevice.h"

namespace sprout {

const SystemFacts& TheSystem() {
  static const SystemFacts facts = [] {
    utsname system{};
    uname(&system);
    // Pages times bytes per page, shifted by 20 bits, gives megabytes: 1048576 pages of 4096 bytes
    // are 4096.
    return SystemFacts{fmt::format("{} {}", system.sysname, system.release), system.machine,
                       int64_t(sysconf(_SC_PHYS_PAGES)) * sysconf(_SC_PAGESIZE) >> 20};
  }();
  return facts;
}

int64_t SystemMemorySize() {
  // Text that isn't a number becomes 0, which selects the fallback below.
  static const int64_t told = std::atoll(HostDevice::Ask("GetSystemMemorySize").c_str());
  return told > 0 ? told : TheSystem().megabytes;
}

}  // namespace sprout
