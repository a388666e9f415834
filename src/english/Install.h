#pragma once
// Hands the English sub-app to the shared folders.

namespace sprout::english {

void Install();

}  // namespace sprout::english
