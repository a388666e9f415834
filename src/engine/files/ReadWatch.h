#pragma once
// For tools: hears of each file that ReadFile has opened, on the thread that reads it. Set it before the
// start.
#include <string>

namespace sprout {

inline void (*watchReading)(const std::string& path) = nullptr;

}  // namespace sprout
