#pragma once

namespace sprout::navigation {

// Lets the play clocks open a sub-app's home after a rest.
void Install();

}  // namespace sprout::navigation
