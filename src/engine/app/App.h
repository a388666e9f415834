#pragma once
// Starts the engine, runs its frames and ends it.
#include <cstdint>
#include <functional>
#include <optional>
#include <string>

#include "engine/core/Result.h"

namespace sprout {

struct AppSettings {
  std::string data;  // the folder for saved data; empty: the user's data folder
  // A JSON file that says how the simulated device answers the application's calls; empty: the default
  // answers.
  std::string host;
  // The address of a server that several devices share; empty: the application starts its own.
  std::string server;
  std::string scene = "SplashScene";  // the name of the first scene; empty: none
  int width = 1559, height = 720;
  bool visible = true;
  std::optional<uint64_t> seed;
  // The simulated date, such as "2026-05-01" or "2026-05-01 08:30"; empty: the machine's clock.
  std::string date;
};

// Functions that the application runs during the start, once the data folder, the preferences and the device
// are ready.
struct StartHooks {
  std::function<void()> beforeWindow;
  Result<void> (*beforeFirstFrame)() = nullptr;
};

namespace App {
Result<AppSettings> ReadArguments(int count, char** arguments);
Result<void> Start(const AppSettings& settings, StartHooks hooks = {});
// Opens the window; also called after a failed start, to show the error.
Result<void> OpenWindow(const AppSettings& settings);
void Run();  // runs frames at the screen's refresh rate until Quit is called
// For tools: runs one frame, in which `Step` seconds of the game pass. While background tasks, web requests
// or videos are running, the call also lasts at least `Step` seconds in real time, so that they can make
// progress.
constexpr double Step = 1 / 60.;
void StepFrame();
void Quit();  // ends the program after the current frame
bool IsQuitting();
void Stop();  // ends the engine: tells all objects to quit, saves, and closes everything
}  // namespace App

}  // namespace sprout
