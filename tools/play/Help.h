#pragma once

namespace sprout {

void PrintPlayHelp();  // the options, and the commands of scripts

}  // namespace sprout
