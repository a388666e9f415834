#pragma once

namespace sprout {

void PrintPlayHelp();  // prints the options of `play` and the commands for its scripts

}  // namespace sprout
