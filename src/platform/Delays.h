#pragma once
// Runs actions after a delay in game time. When the scene ends, waiting actions are dropped. These functions
// exist for games and level scripts that know their names; new code uses After().
#include <string>

#include "engine/core/Object.h"

namespace sprout {

// Runs delayed actions. Each action gets an object of its own. All these objects have the same parent, which
// is destroyed when no action is waiting any more.
class ActionEvent : public Entity {
 public:
  static constexpr std::string_view RootObjctName = "ActionEvent";
  static ActionEvent& Factory();
  // Runs an action after `delay` seconds. Call the returned function to cancel the action.
  static Action Run(Action action, float delay);
};

// Runs delayed actions, all on the same object. This object is destroyed 20 seconds after the last call of
// Create, or later if that call has a longer delay. So an action with a long delay can be lost if another one
// with a short delay is added after it.
class AsyncEvent : public Component {
 public:
  // Returns the AsyncEvent of the main camera. If there is no camera, it is created on a new object.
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
  Timer current;  // the timer that destroys the object on which the delayed actions run
};

// Runs delayed actions that have names. An action can be cancelled by its name. The name can be used again
// once the action has run or was cancelled. If the scene ends before that, the name stays in use.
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
