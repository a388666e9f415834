#pragma once
// Actions after a while of game time that end with the scene in which they were asked for. New code calls
// After(); these are the names and habits that games and level scripts know.
#include <string>

#include "engine/core/Frame.h"

namespace sprout {

namespace ActionEvent {
Action Run(Action action, float delay);  // the answer calls it off
}

// All of these live on one host that goes away 20 s after the last call (and its delay, when that is longer).
// A short call after a long one can therefore drop the long one.
namespace AsyncEvent {
Timer Create(Action customer, float delay, bool auto_dispose = true);
Timer Create(Action customer, float delay, std::function<void(bool)> result, bool auto_dispose = true);
void Creates(Action customer, float delay, bool auto_dispose = true);
void _Stop(Timer task);
void Dispose();
}  // namespace AsyncEvent

// Actions that are called off by name. A name is free again once its action has run or was stopped, but not
// because its scene has ended.
namespace CorotinueEvent {
void Run(const std::string& taskName, Action action, float delay);
void StopByKey(const std::string& taskName);
void StopAll();
}  // namespace CorotinueEvent

namespace InvokePlugin {
inline Action InvokeDelay(Entity*, Action action, float delay) {
  return ActionEvent::Run(std::move(action), delay);
}
inline Timer TaskDelay(Entity*, Action action, float delay) {
  return AsyncEvent::Create(std::move(action), delay);
}
}  // namespace InvokePlugin

// Runs when the present scene ends.
namespace DestroyDelegate {
void CreateDelegate(Action action);
void CleanDelegate();
}  // namespace DestroyDelegate

}  // namespace sprout
