#pragma once
// Hands the mathematics sub-app to the shared folders.

namespace sprout::math {

void Install();

}  // namespace sprout::math
