#pragma once
// Facts about the device that are sent to the servers.
#include <cstdint>
#include <string>

namespace sprout {

struct SystemFacts {
  std::string system;  // the operating system, such as "Linux 6.1"
  std::string model;
  int64_t megabytes = 0;
};
const SystemFacts& TheSystem();
// Returns the size of the device's memory in megabytes. A simulated device may report less than the computer
// has.
int64_t SystemMemorySize();

}  // namespace sprout
