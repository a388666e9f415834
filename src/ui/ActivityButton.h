#pragma once
// The home screen's button for special offers. The server decides whether the button is plain or animated.
#include "engine/core/Object.h"
#include "platform/ApplicationUtil.h"

namespace sprout {

namespace ApplicationUtil {
// True if the server has switched off the special offers. Then both versions of the button are hidden.
inline bool IsActivityHide() { return !IsActivityEnable(); }
}  // namespace ApplicationUtil

inline void ShowActivityButton(Object* plain, Object* animated, bool isHidden = false) {
  const bool moves = ApplicationUtil::IsShowWelfareAnim();
  if (plain) plain->SetActive(!isHidden && !moves);
  if (animated) animated->SetActive(!isHidden && moves);
}

}  // namespace sprout
