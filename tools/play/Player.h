#pragma once
// The part of the test program `play` that runs inside the application's process. It runs one frame after the
// other as fast as possible and executes the script's commands between them.
#include <string>

#include "engine/core/Result.h"
#include "engine/core/Value.h"

namespace sprout {

struct AppSettings;

// Reads commands from `input` until it is closed. Each line is a command in JSON: {"do": name, "with":
// [arguments]}. The answer is written to `output`: {"value": …} or {"error": text}.
int ServePlayer(const AppSettings& settings, int input, int output);

}  // namespace sprout
