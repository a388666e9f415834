#pragma once
// A home's way to the present activity: a plain button, or an animated one where the server asks for that.
#include "engine/core/Object.h"
#include "platform/ApplicationUtil.h"

namespace sprout {

namespace ApplicationUtil {
// Where the server has closed the activities, the animated button must not lead there either.
inline bool IsActivityHide() { return !IsActivityEnable(); }
}  // namespace ApplicationUtil

inline void ShowActivityButton(Object* plain, Object* animated, bool isHidden = false) {
  const bool moves = ApplicationUtil::IsShowWelfareAnim();
  if (plain) plain->SetActive(!isHidden && !moves);
  if (animated) animated->SetActive(!isHidden && moves);
}

}  // namespace sprout
