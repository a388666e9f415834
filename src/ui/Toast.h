#pragma once
// A toast: a short message that disappears by itself.
#include <string>

namespace sprout {

void ShowToast(std::string text);

}  // namespace sprout
