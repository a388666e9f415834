#pragma once
// Facts about the device that back ends are told.
#include <cstdint>
#include <string>

namespace sprout {

struct SystemFacts {
  std::string system;  // "Linux 6.1"
  std::string model;
  int64_t megabytes = 0;
};
const SystemFacts& TheSystem();
int64_t SystemMemorySize();  // in megabytes; a simulated device may tell less than the machine has

}  // namespace sprout
