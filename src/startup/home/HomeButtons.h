#pragma once
// What the buttons of the app centre do. Each button has a text, its tag, by which its action is found.
#include <string>

#include "startup/home/HomeScreen.h"

namespace sprout {

// Runs the action of the button with the tag `tag`. If this build lacks the screen that the button opens, a
// friendly message says so. An unknown tag does nothing.
void PressHomeButton(HomeScreen& home, const std::string& tag);

}  // namespace sprout
