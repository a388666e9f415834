#pragma once
// Puts the folders together, for the application, the tools and the tests.
#include "engine/app/App.h"

namespace sprout::Application {

// Hands every folder the implementations that it needs from those above it. Touches no file and no server.
void Install();
// Installs, then starts the engine and the back ends.
Result<void> Start(const AppSettings& settings);
// Opens a window that tells people why that failed. Its button ends the application; nothing is saved.
void Explain(const AppSettings& settings, const Error& failure);
// The other way round; before main returns.
void Stop();

}  // namespace sprout::Application
