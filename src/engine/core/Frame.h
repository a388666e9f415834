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
  Events,     // the system's events and the device's answers
  Results,    // what workers and requests have brought
  FixedStep,  // 50 a second of game time, with contacts
  Update,
  Tasks,   // timers and tasks
  Motion,  // tweens and animations
  LateUpdate,
  Layout,
  Draw,
  EndOfFrame,  // tasks that wait for the finished picture
  Free,
  Scenes,  // one scene load
  Save,
};

// A part of the engine that works in every frame. Declared as a static variable; lower orders come first.
struct FrameWork {
  FrameWork(Phase phase, int order, void (*run)());
};

// One frame after `seconds` of real time; at most 0.1 s of them count as game time.
void RunFrame(double seconds);

namespace Time {
constexpr double FixedStep = 0.02;
double Now();      // game seconds since the start
double RealNow();  // without the scale and its limit
float Delta();     // game seconds of this frame, of the step in a fixed step
float RealDelta();
int64_t Frame();  // number of this frame
float Scale();    // 0 stops the game: see docs/engine.md for what goes on
void SetScale(float scale);
}  // namespace Time

// A delayed or repeated action. Cancelling one that has run, or an empty handle, does nothing.
class Timer {
 public:
  void Cancel();
  bool IsPending() const;

  struct Body;
  std::shared_ptr<Body> body;
};
enum class TimeKind { Game, Real };
// Never in the present frame, not even after 0 seconds. Due times keep their order after a long frame. When
// the owner (an object, component or service) is gone or inactive, the action is dropped.
Timer After(double seconds, Action action, Entity* owner = nullptr, TimeKind kind = TimeKind::Game);
Timer Every(double seconds, Action action, Entity* owner = nullptr, TimeKind kind = TimeKind::Game);
Timer NextFrameDo(Action action, Entity* owner = nullptr);

}  // namespace sprout
