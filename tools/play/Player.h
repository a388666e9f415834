#pragma once
// The part of `play` that runs inside the application's process: it runs the frames on a stepped clock and
// executes the script's commands.
#include <string>

#include "engine/core/Result.h"
#include "engine/core/Value.h"

namespace sprout {

struct AppSettings;

// Reads commands as JSON records, one a line: {"do": name, "with": [arguments]}. Answers each with {"value":
// …} or {"error": text}, until the connection is closed.
int ServePlayer(const AppSettings& settings, int input, int output);

}  // namespace sprout
