#pragma once
// Facts about the device that are sent to the back ends.
#include <cstdint>
#include <string>

namespace sprout {

struct SystemFacts {
  std::string system;  // the operating system, such as "Linux 6.1"
  std::string model;
  int64_t megabytes = 0;
};
const SystemFacts& TheSystem();
// The size of the memory in megabytes; a simulated device may report less than the machine has.
int64_t SystemMemorySize();

}  // namespace sprout
