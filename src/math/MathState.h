#pragma once
// What the mathematics screens keep while the application runs; never stored.

namespace sprout::ApplicationUtil {

inline int isLoadMathVideo = 0;  // 1: the lists of the videos have been fetched

}  // namespace sprout::ApplicationUtil
