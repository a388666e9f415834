#pragma once
// Tweens: move, scale, rotate and fade an object, in game time. A tween pauses while its object is inactive
// and ends when the object is destroyed. A new tween of the same kind replaces the object's old one.
//
//   MoveTo(card, {3, 1}, {.time = 0.4f, .end = [=] { … }});
#include <functional>
#include <memory>
#include <span>
#include <string>

#include "engine/core/Object.h"
#include "engine/motion/Ease.h"

namespace sprout {

enum class Loop { None, Restart, PingPong };
DESCRIBE_ENUM(Loop, None, Restart, PingPong);

struct TweenOptions {
  float time = 1;
  // The speed in world units per second; if above 0, the duration follows from it instead of `time`.
  float speed = 0;
  float delay = 0;
  Ease ease = Ease::OutQuad;
  Loop loop = Loop::None;
  Action end;  // called when the tween has reached its end, but not when it is stopped or replaced
  // The object on whose components TweenOncomplete(text) is called when the tween has reached its end.
  Ref<Object> target;
  std::string text;
};

class Tween {
 public:
  void Stop();
  bool IsRunning() const;
  float Duration() const;  // the duration of one pass in seconds, without the delay

  struct Body;
  std::shared_ptr<Body> body;
};

Tween MoveTo(Object* object, Vec2 world, TweenOptions options = {});
Tween MoveLocalTo(Object* object, Vec2 local, TweenOptions options = {});
Tween MoveAlong(Object* object, std::span<const Vec2> world, TweenOptions options = {}, bool smooth = false);
Tween ScaleTo(Object* object, Vec2 scale, TweenOptions options = {});
// Rotates an object to an angle relative to its parent, even if that is the longer way.
Tween TurnTo(Object* object, float degrees, TweenOptions options = {});
// Fades an object and everything below it.
Tween FadeTo(Object* object, float alpha, TweenOptions options = {});
// Rotates an object to an angle and back, with some swings.
Tween PunchTurn(Object* object, float degrees, TweenOptions options = {});
Tween PunchScale(Object* object, float amount, TweenOptions options = {});
Tween Follow(Object* object, float from, float to, std::function<void(float)> change,
             TweenOptions options = {});
void StopTweens(const Object* object);
bool IsMoving(const Object* object);  // true while any tween of the object runs

// Makes a smooth curve through points, with `steps` segments from each point to the next.
std::vector<Vec2> SmoothPath(std::span<const Vec2> points, int steps = 20);
float PathLength(std::span<const Vec2> points);
// The point of a path at a share of the path's length, from 0 to 1.
Vec2 PointOnPath(std::span<const Vec2> points, float share);

}  // namespace sprout
