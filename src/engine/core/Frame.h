#pragma once
// The frame loop: its phases in their order, game time, timers and delayed calls.
#include <atomic>
#include <cstdint>
#include <functional>
#include <memory>
#include <string>

#include "engine/core/Entity.h"
#include "engine/core/ScreenVersion.h"

namespace sprout {

using Action = std::function<void()>;

enum class Phase {
  Events,     // handles touches, keys and other events of the window
  Results,    // delivers the results of workers, web requests and platform calls
  FixedStep,  // runs the fixed steps, 50 for each second of game time, and reports trigger contacts
  Update,
  Tasks,   // runs timers and tasks
  Motion,  // runs tweens and animations
  LateUpdate,
  Layout,
  Draw,
  EndOfFrame,  // runs tasks that wait for the frame's finished picture
  Free,
  Scenes,  // changes the scene if that was requested; loads at most one scene in a frame
  Save,
};

// A part of the engine that runs in every frame. Declare it as a static variable; parts with a lower order
// run first.
struct FrameWork {
  FrameWork(Phase phase, int order, void (*run)());
};

// Runs one frame after `seconds` of real time, of which at most 0.1 s count as game time.
void RunFrame(double seconds);

namespace Time {
constexpr double FixedStep = 0.02;
double Now();      // seconds of game time since the program started
double RealNow();  // real seconds since the program started, without those in which time was stopped
// The game time that has passed since the last frame, in seconds; during a fixed step, the step's length.
float Delta();
float RealDelta();
int64_t Frame();  // the number of the current frame
float Scale();    // the speed of game time; 0 pauses the game, and docs/engine.md says what continues then
void SetScale(float scale);
// True while another application is in front. Both game time and real time are then stopped, and with them
// everything that moves or sounds, also videos and recordings. Frames and web requests go on.
inline std::atomic<bool> isStopped = false;
}  // namespace Time

// A delayed or repeated action. Cancelling it after it has run, or cancelling an empty handle, does nothing.
class Timer {
 public:
  void Cancel();
  bool IsPending() const;

  struct Body;
  std::shared_ptr<Body> body;
};
enum class TimeKind {
  Game,
  Real,
  Always,  // real time that also passes while another application is in front
};
// Runs an action after some seconds, in the next frame at the earliest. After a long frame, actions still run
// in the order of their due times. The action is dropped if its owner (an object, component or service) is
// gone or inactive.
Timer After(double seconds, Action action, Entity* owner = nullptr, TimeKind kind = TimeKind::Game);
Timer Every(double seconds, Action action, Entity* owner = nullptr, TimeKind kind = TimeKind::Game);
Timer NextFrameDo(Action action, Entity* owner = nullptr);

}  // namespace sprout
