/*
 * Defines the tween starters and makes them callable from scripts. A call goes through Starter,
 * which packs the shared parameters with GetHashtable and passes them to the lambda here. The
 * lambda turns its amount into an end value and hands over to the engine's tween function. The
 * From variants first read the current value as the end, then set the object to the start value.
 */
#include "ui/animation/TweenUtil.h"

#include "engine/core/World.h"

namespace sprout {
namespace {

// Converts an angle in the world to an angle relative to the object's parent, chosen so that the object turns
// the shorter way.
float ShortWay(const Object& object, float world) {
  // The remainder lies between -180 and 180. For an object without a turned parent at 10 degrees
  // and a goal of 350, it is -20, so the result is -10: a turn of 20 degrees back instead of 340
  // forward.
  return object.LocalRotation() + std::remainder(world - object.Rotation(), 360.f);
}

using Options = TweenOptions;

}  // namespace

namespace TweenUtil {

TweenOptions GetHashtable(Object* target, float time, float speed, std::string completeparams, int easeType,
                          int loopType) {
  // The two numbers are cast without a check, so callers must pass values that exist in Ease and
  // Loop.
  return {.time = time,
          .speed = speed,
          .ease = static_cast<Ease>(easeType),
          .loop = static_cast<Loop>(loopType),
          .target = target,
          .text = std::move(completeparams)};
}

// `constinit` guarantees that the starters are set up before any code runs, so static initialisers
// in other source files can use them too.
constinit const Starter<Vec3> MoveTo{
    [](Object* go, Vec3 to, Options options) { return sprout::MoveTo(go, to, std::move(options)); }};
constinit const Starter<Vec3> MoveFrom{[](Object* go, Vec3 from, Options options) {
  if (!go) return Tween();
  // The end must be read before the object is moved, or the tween would start and end at the same
  // place. ScaleFrom, RotateFrom and FadeFrom keep the same order.
  Vec3 to = go->Position();
  go->SetPosition(from);
  return sprout::MoveTo(go, to, std::move(options));
}};

constinit const Starter<Vec3> ScaleTo{
    [](Object* go, Vec3 to, Options options) { return sprout::ScaleTo(go, to, std::move(options)); }};
constinit const Starter<Vec3> ScaleFrom{[](Object* go, Vec3 from, Options options) {
  if (!go) return Tween();
  Vec3 to = go->LocalScale();
  go->SetLocalScale(from);
  return sprout::ScaleTo(go, to, std::move(options));
}};
constinit const Starter<Vec3> ScaleAdd{[](Object* go, Vec3 amount, Options options) {
  return go ? sprout::ScaleTo(go, go->LocalScale() + amount, std::move(options)) : Tween();
}};
constinit const Starter<Vec3> ScaleBy{[](Object* go, Vec3 times, Options options) {
  // Only x and y are multiplied, so the z of `times` has no effect. A scale of (2, 3) times (0.5,
  // 2) becomes (1, 6).
  return go ? sprout::ScaleTo(go, Vec2(go->LocalScale()) * Vec2(times), std::move(options)) : Tween();
}};

constinit const Starter<Vec3> RotateTo{[](Object* go, Vec3 to, Options options) {
  // Only the z part of the amount counts in the rotation starters.
  return go ? TurnTo(go, ShortWay(*go, to.z), std::move(options)) : Tween();
}};
constinit const Starter<Vec3> RotateFrom{[](Object* go, Vec3 from, Options options) {
  if (!go) return Tween();
  float to = go->Rotation();
  go->SetRotation(from.z);
  // ShortWay measures from the rotation that was just set. From 350 degrees to a former 10, it
  // finds 20 degrees forward.
  return TurnTo(go, ShortWay(*go, to), std::move(options));
}};
constinit const Starter<Vec3> RotateAdd{[](Object* go, Vec3 amount, Options options) {
  // The shorter way is not looked for here, so an amount of 270 really turns by 270 degrees.
  return go ? TurnTo(go, go->LocalRotation() + amount.z, std::move(options)) : Tween();
}};
constinit const Starter<Vec3> RotateBy{[](Object* go, Vec3 turns, Options options) {
  // Half a turn, 0.5, adds 180 degrees, and 2 adds 720.
  return go ? TurnTo(go, go->LocalRotation() + 360 * turns.z, std::move(options)) : Tween();
}};
constinit const Starter<Vec3> PunchRotation{
    [](Object* go, Vec3 amount, Options options) { return PunchTurn(go, amount.z, std::move(options)); }};

constinit const Starter<float> FadeTo{
    [](Object* go, float to, Options options) { return sprout::FadeTo(go, to, std::move(options)); }};
constinit const Starter<float> FadeFrom{[](Object* go, float from, Options options) {
  if (!go) return Tween();
  float to = go->groupAlpha;
  go->groupAlpha = from;
  return sprout::FadeTo(go, to, std::move(options));
}};

Tween ValueTo(Object* go, Object* target, float from, float to, float time, std::string completeparams,
              int easeType, int loopType) {
  // The components of `target` receive the object `go`, not the current number. Both are held as
  // references because the tween goes on after this function has returned, and the call is skipped
  // once `target` is gone.
  auto update = [go = Ref(go), target = Ref(target)](float) {
    if (target) CallOnObject(target, "TweenOnUpdate", {Value(go.get())});
  };
  // The speed is 0, so `time` decides the duration.
  return Follow(go, from, to, std::move(update),
                GetHashtable(target, time, 0, std::move(completeparams), easeType, loopType));
}

}  // namespace TweenUtil

// Lists one signature for each number of optional arguments a script may leave out: six forms for
// the five defaults of Starter's call operator. If a parameter is added there, the list must
// follow.
#define TWEEN(name, Amount)                                                             \
  Function(name, void(Object*, Object*, Amount), void(Object*, Object*, Amount, float), \
           void(Object*, Object*, Amount, float, float),                                \
           void(Object*, Object*, Amount, float, float, std::string),                   \
           void(Object*, Object*, Amount, float, float, std::string, int),              \
           void(Object*, Object*, Amount, float, float, std::string, int, int))
DESCRIBE_NAMESPACE(TweenUtil, TWEEN(MoveTo, Vec3), TWEEN(MoveFrom, Vec3), TWEEN(ScaleTo, Vec3),
                   TWEEN(ScaleFrom, Vec3), TWEEN(ScaleAdd, Vec3), TWEEN(ScaleBy, Vec3), TWEEN(RotateTo, Vec3),
                   TWEEN(RotateFrom, Vec3), TWEEN(RotateAdd, Vec3), TWEEN(RotateBy, Vec3),
                   TWEEN(PunchRotation, Vec3), TWEEN(FadeTo, float), TWEEN(FadeFrom, float),
                   Function(ValueTo, void(Object*, Object*, float, float),
                            void(Object*, Object*, float, float, float),
                            void(Object*, Object*, float, float, float, std::string),
                            void(Object*, Object*, float, float, float, std::string, int),
                            void(Object*, Object*, float, float, float, std::string, int, int)));

}  // namespace sprout
