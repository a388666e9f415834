#pragma once
// State that the mathematics screens share while the application runs. It is never stored.

namespace sprout::ApplicationUtil {

inline int isLoadMathVideo = 0;  // 1 once the lists of videos were downloaded

}  // namespace sprout::ApplicationUtil
