#pragma once
// Tweens: move, scale, rotate and fade an object, in game time. A tween stands still while its object
// is inactive and ends with it; a new one of the same kind on the same object replaces the old.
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
  float speed = 0;  // units a second; when above 0 it decides instead of the time
  float delay = 0;
  Ease ease = Ease::OutQuad;
  Loop loop = Loop::None;
  Action end;          // when it has arrived, not when it is stopped or replaced
  Ref<Object> target;  // then also calls TweenOncomplete(text) on this object's components
  std::string text;
};

class Tween {
 public:
  void Stop();
  bool IsRunning() const;
  float Duration() const;  // of one pass, without delay

  struct Body;
  std::shared_ptr<Body> body;
};

Tween MoveTo(Object* object, Vec2 world, TweenOptions options = {});
Tween MoveLocalTo(Object* object, Vec2 local, TweenOptions options = {});
Tween MoveAlong(Object* object, std::span<const Vec2> world, TweenOptions options = {}, bool smooth = false);
Tween ScaleTo(Object* object, Vec2 scale, TweenOptions options = {});
Tween TurnTo(Object* object, float degrees,
             TweenOptions options = {});  // own turn, the short way is not sought
Tween FadeTo(Object* object, float alpha, TweenOptions options = {});       // with everything below
Tween PunchTurn(Object* object, float degrees, TweenOptions options = {});  // swings and comes back
Tween PunchScale(Object* object, float amount, TweenOptions options = {});
Tween Follow(Object* object, float from, float to, std::function<void(float)> change,
             TweenOptions options = {});
void StopTweens(const Object* object);
bool IsMoving(const Object* object);  // any tween of it runs

// A smooth curve through the points, `steps` parts between two of them.
std::vector<Vec2> SmoothPath(std::span<const Vec2> points, int steps = 20);
float PathLength(std::span<const Vec2> points);
Vec2 PointOnPath(std::span<const Vec2> points, float share);  // 0 to 1 of its length

}  // namespace sprout
