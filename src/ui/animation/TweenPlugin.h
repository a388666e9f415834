#pragma once
// Tweens that call a function after their duration in game time. The call depends only on the time, not on
// the tween, and is dropped if the object is gone or inactive by then.
#include "engine/core/Object.h"
#include "engine/motion/Tween.h"

namespace sprout {

// A component that waits for one tween. The first wait that ends on an object removes the oldest of these
// components.
class _ResumableTaskAdaptor : public Component {};

namespace TweenPlugin {
TaskHandle TweenMoveTo(Object* go, Vec3 target, float time, Action callback);
TaskHandle TweenRotateTo(Object* go, Vec3 target, float time, Action callback);
TaskHandle TweenScaleTo(Object* go, Vec3 target, float time, Action callback);
// Starts a tween from a table with "position", "time" or "speed", "delay", "easeType" and "loopType". The
// callback runs 0.04 seconds after the time, or after 0.2 seconds if no time is given.
TaskHandle TweenMoveTo(Object* go, const Record& table, Action callback);
void TweenStop(Object* go, TaskHandle task = {});  // stops all tweens of the object and the given wait
}  // namespace TweenPlugin

}  // namespace sprout
