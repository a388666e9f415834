/*
 * Advances the clocks and runs the registered work phase by phase, all on one shared `FrameState`.
 * `FrameWork` registers functions, and `RunFrame` walks through the phases, repeats the fixed
 * steps and runs the timers just before the work of `Tasks`. Timers wait in one sorted set for
 * each `TimeKind`. A set and the `Timer` handles share the same body, so `Cancel` and `RunTimers`
 * see each other's changes through `pending`.
 */
#include "engine/core/Frame.h"

#include <set>

#include "engine/core/Clock.h"
#include "engine/core/LifeCycle.h"
#include "engine/core/Log.h"
#include "engine/core/Workers.h"

namespace sprout {

struct Timer::Body {
  // A negative period means that the action runs once; 0 repeats it in each frame.
  double due = 0, period = -1;
  int64_t serial = 0, frame = 0;
  Action action;
  Ref<Entity> owner;
  // `owned` remembers that there was an owner, because `owner` reads as null once the owner is
  // gone.
  bool owned = false, pending = true;
  TimeKind kind = TimeKind::Game;
  bool waitsInPause = true;  // whether the action waits while the game is paused
};

namespace {

struct PhaseWork {
  Phase phase;
  int order;
  void (*run)();
};
struct Earlier {
  bool operator()(const std::shared_ptr<Timer::Body>& a, const std::shared_ptr<Timer::Body>& b) const {
    // Without the serial number, the set would take two timers with equal due times for duplicates
    // and drop one. Neither key may change while the timer is in the set.
    return a->due != b->due ? a->due < b->due : a->serial < b->serial;
  }
};
struct FrameState {
  std::vector<PhaseWork> works;
  double now = 0, realNow = 0, alwaysNow = 0, left = 0;
  float delta = 0, realDelta = 0, scale = 1;
  int64_t frame = 0, serial = 0;
  std::set<std::shared_ptr<Timer::Body>, Earlier> timers[3];  // one set for each TimeKind
};
// Created on first use, so static `FrameWork` variables can register before main, whatever their
// order. It is never destroyed.
FrameState& state() {
  static FrameState& one = *new FrameState;
  return one;
}

void RunPhase(Phase phase) {
  LifeCycle::RunStarts();
  for (size_t i = 0; i < state().works.size(); ++i) {
    if (state().works[i].phase != phase) continue;
    try {
      state().works[i].run();
    } catch (...) {
      LogException("frame");
    }
  }
}

double Now(TimeKind kind) {
  if (kind == TimeKind::Always) return state().alwaysNow;
  return kind == TimeKind::Game ? state().now : state().realNow;
}

bool OwnerWants(const Timer::Body& timer) {
  if (!timer.owned) return true;
  Entity* owner = timer.owner;
  // The casts give null for a null owner, so a timer whose owner is gone gets as far as the last
  // line and returns false.
  if (auto* component = dynamic_cast<Component*>(owner)) return component->object->IsActive();
  if (auto* object = dynamic_cast<Object*>(owner)) return object->IsActive();
  return owner != nullptr;
}

void RunTimers(TimeKind kind) {
  const double now = Now(kind);
  auto& timers = state().timers[static_cast<int>(kind)];
  // Collects the due timers first, because their actions may add or cancel timers and so change
  // the set.
  std::vector<std::shared_ptr<Timer::Body>> due;
  for (auto& timer : timers) {
    if (timer->due > now) break;
    // A timer added or repeated in this frame has the current frame number and has to wait for the
    // next one.
    if (timer->frame < state().frame &&
        !(timer->waitsInPause && kind == TimeKind::Game && state().scale == 0))
      due.push_back(timer);
  }
  for (auto& timer : due) {
    // An earlier action of this round may have cancelled this timer.
    if (!timer->pending) continue;
    // Leaves the set before `due` and `serial` change, because the set is sorted by them.
    timers.erase(timer);
    if (!OwnerWants(*timer)) {
      timer->pending = false;
      continue;
    }
    if (timer->period >= 0) {
      // If a long frame has missed several repetitions of a timer, only one of them runs.
      timer->due = std::max(timer->due + timer->period, now - timer->period);
      timer->frame = state().frame;
      timer->serial = ++state().serial;
      timers.insert(timer);
    } else {
      timer->pending = false;
    }
    try {
      timer->action();
    } catch (...) {
      LogException("delayed action");
    }
    if (!timer->pending) timer->action = nullptr;
  }
}

Timer Add(double seconds, double period, Action action, Entity* owner, TimeKind kind, bool waitsInPause) {
  auto body = std::make_shared<Timer::Body>();
  // A negative delay counts as 0.
  body->due = Now(kind) + std::max(0., seconds);
  body->period = period;
  body->serial = ++state().serial;
  body->frame = state().frame;
  body->action = std::move(action);
  body->owner = owner;
  body->owned = owner;
  body->kind = kind;
  body->waitsInPause = waitsInPause;
  state().timers[static_cast<int>(kind)].insert(body);
  return {body};
}

}  // namespace

FrameWork::FrameWork(Phase phase, int order, void (*run)()) {
  auto& works = state().works;
  // `upper_bound` puts new work behind work of the same order, so equal orders run as registered.
  // The list mixes all phases; `RunPhase` picks out its own.
  auto place = std::upper_bound(works.begin(), works.end(), order,
                                [](int o, const PhaseWork& w) { return o < w.order; });
  works.insert(place, {phase, order, run});
}

void FreeTimers() {
  for (auto& timers : state().timers) {
    for (auto& timer : timers) timer->pending = false;
    timers.clear();
  }
}

void RunFrame(double seconds) {
  Clock::Advance(seconds);
  FrameState& frame = state();
  frame.alwaysNow += seconds;
  if (Time::isStopped) seconds = 0;
  ++frame.frame;
  frame.realDelta = static_cast<float>(seconds);
  frame.realNow += seconds;
  // The limit applies before the scale: 0.25 s at scale 2 gives 0.2 s of game time, while
  // `realNow` advances by 0.25 s.
  double step = std::min(seconds, 0.1) * frame.scale;
  frame.delta = static_cast<float>(step);
  frame.now += step;
  RunPhase(Phase::Events);
  RunMainQueue();
  DeliverLog();
  RunPhase(Phase::Results);
  // The rest carries over: a step of 0.05 s runs two fixed steps and leaves 0.01 s. If a step sets
  // the scale to 0, the remaining steps wait.
  for (frame.left += step; frame.left >= Time::FixedStep && frame.scale > 0; frame.left -= Time::FixedStep) {
    frame.delta = static_cast<float>(Time::FixedStep);
    RunPhase(Phase::FixedStep);
  }
  // The fixed steps have overwritten `delta`, so the later phases need the frame's own value back.
  frame.delta = static_cast<float>(step);
  for (Phase phase = Phase::Update; phase <= Phase::Save;
       phase = static_cast<Phase>(static_cast<int>(phase) + 1)) {
    if (phase == Phase::Tasks) {
      LifeCycle::RunStarts();
      for (TimeKind kind : {TimeKind::Game, TimeKind::Real, TimeKind::Always}) RunTimers(kind);
    }
    RunPhase(phase);
  }
}

namespace Time {
double Now() { return state().now; }
double RealNow() { return state().realNow; }
float Delta() { return state().delta; }
float RealDelta() { return state().realDelta; }
int64_t Frame() { return state().frame; }
float Scale() { return state().scale; }
void SetScale(float scale) {
  // Limits the speed of game time. Each frame runs all fixed steps of its game time, so it would take too
  // long at a higher speed.
  constexpr float Fastest = 100;
  // At this limit a frame has at most 0.1 s * 100 = 10 s of game time, which is 500 fixed steps. A
  // negative scale becomes 0.
  state().scale = std::min(std::max(0.f, scale), Fastest);
}
}  // namespace Time

void Timer::Cancel() {
  if (!body || !body->pending) return;
  state().timers[static_cast<int>(body->kind)].erase(body);
  body->pending = false;
  body->action = nullptr;
}
bool Timer::IsPending() const { return body && body->pending; }

Timer After(double seconds, Action action, Entity* owner, TimeKind kind) {
  return Add(seconds, -1, std::move(action), owner, kind, true);
}
Timer Every(double seconds, Action action, Entity* owner, TimeKind kind) {
  return Add(seconds, seconds, std::move(action), owner, kind, true);
}
Timer NextFrameDo(Action action, Entity* owner) {
  // Passes false for `waitsInPause`, so the action also runs while the scale is 0.
  return Add(0, -1, std::move(action), owner, TimeKind::Game, false);
}

}  // namespace sprout
