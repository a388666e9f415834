#pragma once
// Shows the profile picture that parents have chosen for their child.
#include "engine/ui/Image.h"

namespace sprout {

// Shows the picture at the URL `avatar`. While it is loading, or if there is no address, the image shows the
// built-in picture with the number `builtIn`.
void ShowAvatar(Image* image, const std::string& avatar, int builtIn);

}  // namespace sprout
