#pragma once
// Actions after a while of game time that end with the scene in which they were asked for. New code calls
// After(); these are the names and habits that games and level scripts know.
#include <string>

#include "engine/core/Object.h"

namespace sprout {

// Each waits on an object of its own, below one that is there as long as any of them waits.
class ActionEvent : public Entity {
 public:
  static constexpr std::string_view RootObjctName = "ActionEvent";
  static ActionEvent& Factory();
  static Action Run(Action action, float delay);  // the answer calls it off
};

// All of these live on one host that goes away 20 s after the last call (and its delay, when that is longer).
// A short call after a long one can therefore drop the long one.
class AsyncEvent : public Component {
 public:
  static AsyncEvent* _instance();  // on the main camera, or without one on an object of its own
  static AsyncEvent* reference() { return _instance(); }
  static Timer Create(Action customer, float delay, bool auto_dispose = true);
  static Timer Create(Action customer, float delay, std::function<void(bool)> result,
                      bool auto_dispose = true);
  static void Creates(Action customer, float delay, bool auto_dispose = true);
  static void _Stop(Timer task) { task.Cancel(); }
  static void Dispose();

 private:
  static inline Ref<AsyncEvent> self;
  Timer current;  // the disposal
};

// Actions that are called off by name. A name is free again once its action has run or was stopped, but not
// because its scene has ended.
class CorotinueEvent : public Entity {
 public:
  static CorotinueEvent& Factory();
  static void Run(const std::string& taskName, Action action, float delay);
  static void StopByKey(const std::string& taskName);
  static void StopAll();
};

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
