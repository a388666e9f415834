#pragma once
// State that literacy's screens pass to each other while the application runs. It is never saved.
#include <string>

namespace sprout::ApplicationUtil {

inline int isShowSkipTips = 0;  // 1 after the child was shown how to open the settings
inline int islevelOneOver = 0;
inline std::string hornData;  // the text of the announcement on the home
// how often the announcement has scrolled through: since the application started, and in all
inline int hornCount = 0, hornServiceCount = 0;

}  // namespace sprout::ApplicationUtil
