#pragma once
// The counter that says whether there is anything new to paint.
#include <cstdint>

namespace sprout {

inline uint64_t screenVersion = 1;

// Every setter that can change what is seen calls this. While the number stands still there is no layout, no
// draw list and no present. Main thread only.
inline void ScreenChanged() { ++screenVersion; }
inline uint64_t ScreenVersion() { return screenVersion; }

}  // namespace sprout
