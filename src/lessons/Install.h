#pragma once
// Hands the script host to the scene loading.

namespace sprout::lessons {

void Install();

}  // namespace sprout::lessons
