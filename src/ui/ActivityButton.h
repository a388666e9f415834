#pragma once
// The home's button for the current activity. The server decides whether it is plain or animated.
#include "engine/core/Object.h"
#include "platform/ApplicationUtil.h"

namespace sprout {

namespace ApplicationUtil {
// True if the server has closed the activities; then the animated button is hidden, too.
inline bool IsActivityHide() { return !IsActivityEnable(); }
}  // namespace ApplicationUtil

inline void ShowActivityButton(Object* plain, Object* animated, bool isHidden = false) {
  const bool moves = ApplicationUtil::IsShowWelfareAnim();
  if (plain) plain->SetActive(!isHidden && !moves);
  if (animated) animated->SetActive(!isHidden && moves);
}

}  // namespace sprout
