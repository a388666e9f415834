#pragma once
// Preferences that decide whether the English home points at the button that opens the choice of sub-apps.
#include "platform/PreferenceKey.h"

namespace sprout::FreeClassHint {

inline constexpr PreferenceKey<int> IsShowFreeClass{{"kUserSetting_IsShowFreeClass"}},
    NeedShowFreeClass{{"kUserSetting_NeedShowFreeClass"}};

}  // namespace sprout::FreeClassHint
