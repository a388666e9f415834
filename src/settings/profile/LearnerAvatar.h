#pragma once
// Shows the avatar that the parents have chosen for the child.
#include "engine/ui/Image.h"

namespace sprout {

// Shows the picture at the address `avatar`. While it loads, or if there is no address, the image shows the
// built-in avatar number `builtIn`.
void ShowAvatar(Image* image, const std::string& avatar, int builtIn);

}  // namespace sprout
