#pragma once
// For tools: a function that ReadFile calls for each file that it opens, on the reading thread. Set it before
// the application starts.
#include <string>

namespace sprout {

inline void (*watchReading)(const std::string& path) = nullptr;

}  // namespace sprout
