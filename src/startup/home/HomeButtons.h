#pragma once
// The actions of the buttons on the home screens, found by each button's tag.
#include <string>

#include "startup/home/HomeScreen.h"

namespace sprout {

// Runs a button's action. If the build lacks the button's screen, a friendly message says so. Unknown tags do
// nothing.
void PressHomeButton(HomeScreen& home, const std::string& tag);

}  // namespace sprout
