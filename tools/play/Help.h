#pragma once

namespace sprout {

// Prints the command-line options of `play`, and the commands that its scripts can use.
void PrintPlayHelp();

}  // namespace sprout
