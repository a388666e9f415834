#include "platform/SystemFacts.h"

#include <sys/utsname.h>
#include <unistd.h>

namespace sprout {

const SystemFacts& TheSystem() {
  static const SystemFacts facts = [] {
    utsname system{};
    uname(&system);
    return SystemFacts{fmt::format("{} {}", system.sysname, system.release), system.machine,
                       int64_t(sysconf(_SC_PHYS_PAGES)) * sysconf(_SC_PAGESIZE) >> 20};
  }();
  return facts;
}

}  // namespace sprout
