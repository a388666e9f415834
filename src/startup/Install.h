#pragma once
// Connects the login screens with the steps that run before and after a login.

namespace sprout::startup {

void Install();

}  // namespace sprout::startup
