#pragma once
// State that literacy's screens hand each other while the application runs; never stored.
#include <string>

namespace sprout::ApplicationUtil {

inline int isShowSkipTips = 0;  // 1 once the way to the settings was shown
inline int islevelOneOver = 0;
inline std::string hornData;                     // the announcement
inline int hornCount = 0, hornServiceCount = 0;  // how often it has run through in this run, and ever

}  // namespace sprout::ApplicationUtil
