#pragma once
// For tools: a callback for each file that ReadFile opens, on the reading thread. Set it before the start.
#include <string>

namespace sprout {

inline void (*watchReading)(const std::string& path) = nullptr;

}  // namespace sprout
