#pragma once
// State that the mathematics screens hand each other while the application runs; never stored.

namespace sprout::ApplicationUtil {

inline int isLoadMathVideo = 0;  // 1: the lists of the videos have been fetched

}  // namespace sprout::ApplicationUtil
