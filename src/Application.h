#pragma once
// Puts the application together from the libraries in its folders. The application itself, the tools and the
// tests use it.
#include "engine/app/App.h"

namespace sprout::Application {

// Lets each folder register its classes and functions, so that lower folders can call them. It reads no files
// and needs no server.
void Install();
// Calls Install, then starts the engine and the connection to the servers.
Result<void> Start(const AppSettings& settings);
// Call it if Start has failed. It opens a window that explains the error, with a button that ends the
// application.
void Explain(const AppSettings& settings, const Error& failure);
// Stops everything that Start has started, in reverse order. Call it before the program ends.
void Stop();

}  // namespace sprout::Application
