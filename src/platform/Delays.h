#pragma once
// Delayed actions, in game time; they are dropped when the current scene ends. New code uses After(). These
// functions exist because games and level scripts know their names.
#include <string>

#include "engine/core/Object.h"

namespace sprout {

// Runs each delayed action on an object of its own. These objects have a common parent, which exists while
// actions are waiting.
class ActionEvent : public Entity {
 public:
  static constexpr std::string_view RootObjctName = "ActionEvent";
  static ActionEvent& Factory();
  // Runs an action after a delay and returns a function that cancels it.
  static Action Run(Action action, float delay);
};

// Runs all delayed actions on one host. It is destroyed 20 s after the last call of Create, or later if that
// call has a longer delay. So a short delay after a long one can drop the earlier action.
class AsyncEvent : public Component {
 public:
  // Returns the component on the main camera, or on a new object if there is no camera.
  static AsyncEvent* _instance();
  static AsyncEvent* reference() { return _instance(); }
  static Timer Create(Action customer, float delay, bool auto_dispose = true);
  static Timer Create(Action customer, float delay, std::function<void(bool)> result,
                      bool auto_dispose = true);
  static void Creates(Action customer, float delay, bool auto_dispose = true);
  static void _Stop(Timer task) { task.Cancel(); }
  static void Dispose();

 private:
  static inline Ref<AsyncEvent> self;
  Timer current;  // the timer that destroys the host
};

// Delayed actions with names, by which they can be cancelled. A name can be used again after its action has
// run or was cancelled; the end of the scene does not release it.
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

// Runs an action when the current scene ends.
namespace DestroyDelegate {
void CreateDelegate(Action action);
void CleanDelegate();
}  // namespace DestroyDelegate

}  // namespace sprout
