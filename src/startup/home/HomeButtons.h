#pragma once
// What the buttons of the home screens do, by their tags.
#include <string>

#include "startup/home/HomeScreen.h"

namespace sprout {

// Those of which a build has no screen say so kindly. Unknown tags do nothing.
void PressHomeButton(HomeScreen& home, const std::string& tag);

}  // namespace sprout
