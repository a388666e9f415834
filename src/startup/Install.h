#pragma once
// Installs the login steps, which the login screens use through an interface.

namespace sprout::startup {

void Install();

}  // namespace sprout::startup
