#pragma once
// Tweens that call a plain function once their time has passed in game time. The call comes by the clock, not
// by the tween, and not at all when the object is gone or inactive by then.
#include "engine/core/Object.h"
#include "engine/motion/Tween.h"

namespace sprout {

// Carries the wait of one tween. The first wait that ends on an object takes its oldest carrier away.
class _ResumableTaskAdaptor : public Component {};

namespace TweenPlugin {
TaskHandle TweenMoveTo(Object* go, Vec3 target, float time, Action callback);
TaskHandle TweenRotateTo(Object* go, Vec3 target, float time, Action callback);
TaskHandle TweenScaleTo(Object* go, Vec3 target, float time, Action callback);
// By a table of "position", "time" or "speed", "delay", "easeType" and "loopType". Calls back 0.04 seconds
// after the time or, without one, after 0.2 seconds.
TaskHandle TweenMoveTo(Object* go, const Record& table, Action callback);
void TweenStop(Object* go, TaskHandle task = {});  // ends all tweens of the object, and that wait
}  // namespace TweenPlugin

}  // namespace sprout
