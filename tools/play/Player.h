#pragma once
// The application's side of `play`: runs it on a stepped clock and does what the script asks for.
#include <string>

#include "engine/core/Result.h"
#include "engine/core/Value.h"

namespace sprout {

struct AppSettings;

// Reads one JSON record a line, {"do": name, "with": [arguments]}, and answers each with {"value": …} or
// {"error": text}, until the other side closes.
int ServePlayer(const AppSettings& settings, int input, int output);

}  // namespace sprout
