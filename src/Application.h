#pragma once
// Assembles the application from its folders; also used by the tools and the tests.
#include "engine/app/App.h"

namespace sprout::Application {

// Gives every folder the implementations that it needs from higher folders. It uses no files and no server.
void Install();
// Calls Install, then starts the engine and the back ends.
Result<void> Start(const AppSettings& settings);
// If Start has failed, opens a window that explains the error. Its button ends the application; nothing is
// saved.
void Explain(const AppSettings& settings, const Error& failure);
// Stops what Start has started, in reverse order. Call it before main returns.
void Stop();

}  // namespace sprout::Application
