#pragma once
// The actions of the home screens' buttons, by their tags.
#include <string>

#include "startup/home/HomeScreen.h"

namespace sprout {

// Buttons for which a build has no screen say so kindly. Unknown tags do nothing.
void PressHomeButton(HomeScreen& home, const std::string& tag);

}  // namespace sprout
