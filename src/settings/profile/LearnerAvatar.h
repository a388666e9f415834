#pragma once
// The picture that the parents have chosen for the child.
#include "engine/ui/Image.h"

namespace sprout {

// The picture at the address; without one, and until it has come, the built-in one of that number.
void ShowAvatar(Image* image, const std::string& avatar, int builtIn);

}  // namespace sprout
