#pragma once
// Variables through which the literacy sub-app's screens pass information to each other. They are never
// saved.
#include <string>

namespace sprout::ApplicationUtil {

inline int isShowSkipTips = 0;  // 1 if the child was already shown how to open the settings, otherwise 0
inline int islevelOneOver = 0;
inline std::string hornData;  // the text of the announcement on the literacy home screen
// How often the announcement has scrolled through the bar: `hornCount` since the application started,
// `hornServiceCount` in total.
inline int hornCount = 0, hornServiceCount = 0;

}  // namespace sprout::ApplicationUtil
