#pragma once
// Shows messages and the loading box in the style of the current sub-app. The GameManager offers further
// panels.
#include <string>

#include "engine/core/Event.h"
#include "engine/text/Text.h"

namespace sprout {

// Shows a message with one button. `actionCancel` runs when the button is pressed.
void ShowMsg(std::string msg, Action actionCancel = {}, TextAnchor textAlign = TextAnchor::MiddleCenter,
             std::string cancelTitle = {}, std::string title = {});
void ShowLoading(std::string msg);  // shows the loading box until HideLoading is called
void HideLoading();

}  // namespace sprout
