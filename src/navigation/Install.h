#pragma once

namespace sprout::navigation {

// Lets the play clocks open a sub-app's home screen after a break.
void Install();

}  // namespace sprout::navigation
