#pragma once
// Starts tweens and calls a function after their duration in game time. The function is called even if the
// tween was stopped, but not if the object is destroyed or inactive by then.
#include "engine/core/Object.h"
#include "engine/motion/Tween.h"

namespace sprout {

// A component on the moved object that waits until the tween's duration is over. When one of several such
// components has finished, the oldest is removed. If that one was still waiting, its callback is never
// called.
class _ResumableTaskAdaptor : public Component {};

namespace TweenPlugin {
TaskHandle TweenMoveTo(Object* go, Vec3 target, float time, Action callback);
TaskHandle TweenRotateTo(Object* go, Vec3 target, float time, Action callback);
TaskHandle TweenScaleTo(Object* go, Vec3 target, float time, Action callback);
// Moves an object. The table contains "position", "time" or "speed", "delay", "easeType" and "loopType".
// `callback` is called 0.04 seconds after the given time, or after 0.2 seconds if the table has no "time".
TaskHandle TweenMoveTo(Object* go, const Record& table, Action callback);
// Stops all tweens of the object; `task` is the result of a Tween… function, whose callback is then dropped.
void TweenStop(Object* go, TaskHandle task = {});
}  // namespace TweenPlugin

}  // namespace sprout
