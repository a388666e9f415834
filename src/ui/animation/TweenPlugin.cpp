/*
 * Pairs each tween with a separate wait that calls the callback. The Tween functions start the
 * tween through TweenUtil or MoveTo, then CallAfter adds a component to the object and runs
 * IWaitMethod on it. The tween and the wait don't know of each other, which is why TweenStop has
 * to stop both.
 */
#include "ui/animation/TweenPlugin.h"

#include "engine/core/World.h"
#include "ui/animation/TweenUtil.h"

namespace sprout {
namespace {

Task IWaitMethod(Ref<Object> go, float time, Action callback) {
  co_await Seconds{time};
  if (callback) callback();
  // The callback may have destroyed the object, so the reference is checked only now.
  if (go) Destroy(go->Get<_ResumableTaskAdaptor>());
}
TaskHandle CallAfter(Object* go, float time, Action callback) {
  return go->Add<_ResumableTaskAdaptor>()->StartTask(IWaitMethod(go, time, std::move(callback)));
}

}  // namespace

namespace TweenPlugin {

TaskHandle TweenMoveTo(Object* go, Vec3 target, float time, Action callback) {
  // The tween gets no target to notify, since its end is reported by the wait.
  TweenUtil::MoveTo(go, nullptr, target, time);
  return CallAfter(go, time, std::move(callback));
}
TaskHandle TweenRotateTo(Object* go, Vec3 target, float time, Action callback) {
  TweenUtil::RotateTo(go, nullptr, target, time);
  return CallAfter(go, time, std::move(callback));
}
TaskHandle TweenScaleTo(Object* go, Vec3 target, float time, Action callback) {
  TweenUtil::ScaleTo(go, nullptr, target, time);
  return CallAfter(go, time, std::move(callback));
}
TaskHandle TweenMoveTo(Object* go, const Record& table, Action callback) {
  auto read = [&]<class T>(const char* key, T& to) {
    const Value* value = table.Find(key);
    return value && Conversion<T>::From(*value, to, nullptr);
  };
  // A key that is missing from the table leaves its default, so without "position" the target is
  // the current place.
  Vec3 target = go->Position();
  TweenOptions options;
  read("position", target);
  read("speed", options.speed);
  read("delay", options.delay);
  read("easeType", options.ease);
  read("loopType", options.loop);
  // This is true only if "time" exists and could be converted; otherwise the wait is 0.2 seconds.
  const bool hasTime = read("time", options.time);
  MoveTo(go, target, options);
  return CallAfter(go, hasTime ? options.time + 0.04f : 0.2f, std::move(callback));
}
void TweenStop(Object* go, TaskHandle task) {
  StopTweens(go);
  task.Stop();
}

}  // namespace TweenPlugin

DESCRIBE(_ResumableTaskAdaptor);
DESCRIBE_NAMESPACE(TweenPlugin,
                   Function(TweenMoveTo, void(Object*, Vec3, float, Action), void(Object*, Record, Action)),
                   Function(TweenRotateTo, void(Object*, Vec3, float, Action)),
                   Function(TweenScaleTo, void(Object*, Vec3, float, Action)),
                   Function(TweenStop, void(Object*)));

}  // namespace sprout
