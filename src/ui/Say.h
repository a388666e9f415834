#pragma once
// Messages and the loading panel, in the look of the sub-app in use. Its GameManager has everything else that
// covers the screen.
#include <string>

#include "engine/core/Event.h"
#include "engine/text/Text.h"

namespace sprout {

// With one button, which runs the action.
void ShowMsg(std::string msg, Action actionCancel = {}, TextAnchor textAlign = TextAnchor::MiddleCenter,
             std::string cancelTitle = {}, std::string title = {});
void ShowLoading(std::string msg);  // until HideLoading
void HideLoading();

}  // namespace sprout
