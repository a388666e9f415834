#pragma once
// The frame loop: its phases in their order, game time, timers and delayed calls.
#include <cstdint>
#include <functional>
#include <memory>
#include <string>

#include "engine/core/Entity.h"
#include "engine/core/ScreenVersion.h"

namespace sprout {

using Action = std::function<void()>;

enum class Phase {
  Events,     // events of the system and answers of the device
  Results,    // results of workers and web requests
  FixedStep,  // fixed steps, 50 for each second of game time, with trigger contacts
  Update,
  Tasks,   // runs timers and tasks
  Motion,  // runs tweens and animations
  LateUpdate,
  Layout,
  Draw,
  EndOfFrame,  // tasks that wait for the finished picture of the frame
  Free,
  Scenes,  // loads at most one scene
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
double Now();      // game time in seconds since the start
double RealNow();  // seconds since the start, without Scale and without the limit on long frames
float Delta();     // game seconds of this frame, or of the step during a fixed step
float RealDelta();
int64_t Frame();  // the number of this frame
float Scale();    // the speed of game time; 0 pauses the game (docs/engine.md says what goes on)
void SetScale(float scale);
}  // namespace Time

// A delayed or repeated action. Cancelling it after it has run, or cancelling an empty handle, does nothing.
class Timer {
 public:
  void Cancel();
  bool IsPending() const;

  struct Body;
  std::shared_ptr<Body> body;
};
enum class TimeKind { Game, Real };
// Runs an action after some seconds, in the next frame at the earliest. After a long frame, actions still run
// in the order of their due times. The action is dropped if its owner (an object, component or service) is
// gone or inactive.
Timer After(double seconds, Action action, Entity* owner = nullptr, TimeKind kind = TimeKind::Game);
Timer Every(double seconds, Action action, Entity* owner = nullptr, TimeKind kind = TimeKind::Game);
Timer NextFrameDo(Action action, Entity* owner = nullptr);

}  // namespace sprout
