#pragma once
// Values that the mathematics screens share while the application runs. They are never stored.

namespace sprout::ApplicationUtil {

inline int isLoadMathVideo = 0;  // 1 once the lists of knowledge videos were downloaded, otherwise 0

}  // namespace sprout::ApplicationUtil
