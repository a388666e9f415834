#pragma once
// Hands the steps of a login to the login screens.

namespace sprout::startup {

void Install();

}  // namespace sprout::startup
