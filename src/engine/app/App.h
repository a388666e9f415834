#pragma once
// Starts the engine, runs its frames and ends it.
#include <cstdint>
#include <functional>
#include <optional>
#include <string>

#include "engine/core/Result.h"

namespace sprout {

struct AppSettings {
  std::string data;                   // the user's data folder when empty
  std::string host;                   // a JSON file with the simulated device's answers
  std::string server;                 // a back end that several devices share
  std::string scene = "SplashScene";  // none when empty
  int width = 1559, height = 720;
  bool visible = true;
  std::optional<uint64_t> seed;
  std::string date;  // "2026-05-01" or "2026-05-01 08:30"; the machine's when empty
};

// The application's own steps of the start. Data folder, preferences and device are ready.
struct StartHooks {
  std::function<void()> beforeWindow;
  Result<void> (*beforeFirstFrame)() = nullptr;
};

namespace App {
Result<AppSettings> ReadArguments(int count, char** arguments);
Result<void> Start(const AppSettings& settings, StartHooks hooks = {});
Result<void> OpenWindow(const AppSettings& settings);  // also after a start that failed
void Run();                                            // frames at the screen's pace until somebody quits
// For tools: one frame of a stepped clock. Workers and requests take real time, so it doesn't run ahead of
// them.
constexpr double Step = 1 / 60.;
void StepFrame();
void Quit();  // ends after the present frame
bool IsQuitting();
void Stop();  // tells the objects, saves and closes everything
}  // namespace App

}  // namespace sprout
