/*
 * Changes a property of an object a little in each frame, once or in a loop. Functions such as
 * MoveTo read the start value at once and build a function that sets the property; Begin adds both
 * to a common list, which is gone through in each frame. Stopping a tween only clears its
 * `running` flag, and the list drops it after a frame's pass. So callbacks can start and stop
 * tweens while the list is being read.
 */
#include "engine/motion/Tween.h"

#include "engine/core/Log.h"
#include "engine/core/World.h"

namespace sprout {

// Shared by the list and the caller's Tween, so the caller can still ask about it after the list
// has dropped it.
struct Tween::Body {
  enum class Kind { Move, Scale, Turn, Fade, Value } kind;
  Ref<Object> object;
  // Computes the animated property's new value from the eased progress and sets it.
  std::function<void(float)> apply;
  TweenOptions options;
  float duration = 0;
  double passed = 0;
  bool running = true;
};

namespace {
std::vector<std::shared_ptr<Tween::Body>>& tweens() {
  static auto& all = *new std::vector<std::shared_ptr<Tween::Body>>;
  return all;
}

void Finish(Tween::Body& tween) {
  tween.running = false;
  TweenOptions& options = tween.options;
  if (Object* target = options.target) CallOnObject(target, "TweenOncomplete", {Value(options.text)});
  if (options.end) options.end();
}

void Advance(Tween::Body& tween) {
  // `apply` holds a plain pointer to the object, so it must not be called once the object is gone.
  if (!tween.object) {
    tween.running = false;
    return;
  }
  // While the object is inactive, the tween pauses, and so does its delay.
  if (!tween.object->IsActive()) return;
  tween.passed += Time::Delta();
  double at = tween.passed - tween.options.delay;
  if (at < 0) return;
  // Without a duration, the goal is reached in the first frame after the delay, even if a loop was
  // asked for.
  double passes = tween.duration > 0 ? at / tween.duration : 1;
  if (tween.options.loop == Loop::None || tween.duration <= 0) {
    tween.apply(Eased(tween.options.ease, static_cast<float>(std::min(1., passes))));
    if (passes >= 1) Finish(tween);
    return;
  }
  double part = passes - std::floor(passes);
  // With a duration of 2, 6.5 seconds are 3.25 passes. The fourth pass runs backwards, so `part`
  // becomes 0.75 instead of 0.25.
  if (tween.options.loop == Loop::PingPong && static_cast<int64_t>(passes) % 2) part = 1 - part;
  tween.apply(Eased(tween.options.ease, static_cast<float>(part)));
}

FrameWork motion(Phase::Motion, 0, [] {
  size_t count = tweens().size();  // if a callback starts new tweens, they begin in the next frame
  for (size_t i = 0; i < count; ++i) {
    // Copies the pointer, because a callback that starts a tween can make the vector move its
    // entries.
    auto tween = tweens()[i];
    if (!tween->running) continue;
    try {
      Advance(*tween);
    } catch (...) {
      tween->running = false;
      LogException("tween");
    }
  }
  std::erase_if(tweens(), [](auto& tween) { return !tween->running; });
});

using Kind = Tween::Body::Kind;
Tween Begin(Kind kind, Object* object, float way, TweenOptions options, std::function<void(float)> apply) {
  if (!object) return {};
  // Two tweens of one kind would set the same property, so the new one replaces the old one, whose
  // end callback is then not called. Value tweens may run side by side.
  if (kind != Kind::Value)
    for (auto& old : tweens())
      if (old->kind == kind && old->object.get() == object) old->running = false;
  auto tween = std::make_shared<Tween::Body>();
  tween->kind = kind;
  tween->object = object;
  tween->apply = std::move(apply);
  // A speed takes precedence over the time: 300 units at a speed of 100 take 3 seconds. This must
  // come before `options` is moved away.
  tween->duration = options.speed > 0 ? way / options.speed : std::max(0.f, options.time);
  tween->options = std::move(options);
  tweens().push_back(tween);
  return {tween};
}
}  // namespace

void Tween::Stop() {
  if (body) body->running = false;
}
bool Tween::IsRunning() const { return body && body->running; }
float Tween::Duration() const { return body ? body->duration : 0; }

Tween MoveTo(Object* object, Vec2 to, TweenOptions options) {
  if (!object) return {};
  Vec2 from = object->Position();
  return Begin(Kind::Move, object, Distance(from, to), std::move(options), [object, from, to](float t) {
    object->SetPosition(Vec3(Lerp(from, to, t), object->Position().z));
  });
}
Tween MoveLocalTo(Object* object, Vec2 to, TweenOptions options) {
  if (!object) return {};
  Vec2 from = object->LocalPosition();
  return Begin(Kind::Move, object, Distance(from, to), std::move(options), [object, from, to](float t) {
    object->SetLocalPosition(Vec3(Lerp(from, to, t), object->LocalPosition().z));
  });
}
Tween MoveAlong(Object* object, std::span<const Vec2> world, TweenOptions options, bool smooth) {
  if (!object || world.empty()) return {};
  std::vector<Vec2> points = smooth ? SmoothPath(world) : std::vector<Vec2>(world.begin(), world.end());
  float length = PathLength(points);
  return Begin(Kind::Move, object, length, std::move(options), [object, points](float t) {
    object->SetPosition(Vec3(PointOnPath(points, t), object->Position().z));
  });
}
Tween ScaleTo(Object* object, Vec2 to, TweenOptions options) {
  if (!object) return {};
  Vec2 from = object->LocalScale();
  return Begin(Kind::Scale, object, Distance(from, to), std::move(options), [object, from, to](float t) {
    object->SetLocalScale(Vec3(Lerp(from, to, t), object->LocalScale().z));
  });
}
// Turns the plain way from one number to the other: from 350 to 10 it goes back by 340 degrees,
// not forward by 20.
Tween TurnTo(Object* object, float to, TweenOptions options) {
  if (!object) return {};
  float from = object->LocalRotation();
  return Begin(Kind::Turn, object, std::abs(to - from), std::move(options),
               [object, from, to](float t) { object->SetLocalRotation(Lerp(from, to, t)); });
}
Tween FadeTo(Object* object, float to, TweenOptions options) {
  if (!object) return {};
  float from = object->groupAlpha;
  return Begin(Kind::Fade, object, std::abs(to - from), std::move(options),
               [object, from, to](float t) { object->groupAlpha = Lerp(from, to, t); });
}
Tween PunchTurn(Object* object, float degrees, TweenOptions options) {
  if (!object) return {};
  options.ease = Ease::Punch;
  float from = object->LocalRotation();
  return Begin(Kind::Turn, object, std::abs(degrees), std::move(options),
               [object, from, degrees](float t) { object->SetLocalRotation(from + degrees * t); });
}
Tween PunchScale(Object* object, float amount, TweenOptions options) {
  if (!object) return {};
  options.ease = Ease::Punch;
  Vec3 from = object->LocalScale();
  return Begin(Kind::Scale, object, amount, std::move(options), [object, from, amount](float t) {
    object->SetLocalScale({from.x * (1 + amount * t), from.y * (1 + amount * t), from.z});
  });
}
// The object isn't changed here. It pauses the tween while it is inactive and ends it when it is
// gone; without an object, `change` is never called.
Tween Follow(Object* object, float from, float to, std::function<void(float)> change, TweenOptions options) {
  return Begin(Kind::Value, object, std::abs(to - from), std::move(options),
               [from, to, change = std::move(change)](float t) { change(Lerp(from, to, t)); });
}
void StopTweens(const Object* object) {
  for (auto& tween : tweens())
    if (tween->object.get() == object) tween->running = false;
}
bool IsMoving(const Object* object) {
  return std::any_of(tweens().begin(), tweens().end(),
                     [&](auto& tween) { return tween->running && tween->object.get() == object; });
}

// Computes a Catmull-Rom curve, which passes through all given points. Three points with 4 steps
// give 9 points: the first one and 4 for each section.
std::vector<Vec2> SmoothPath(std::span<const Vec2> points, int steps) {
  if (points.size() < 3) return {points.begin(), points.end()};
  std::vector<Vec2> smooth{points[0]};
  for (size_t i = 0; i + 1 < points.size(); ++i) {
    Vec2 b = points[i], c = points[i + 1];
    // The curve needs a neighbour on both sides. At the ends it is mirrored: before (0, 0) and
    // (10, 0) comes (-10, 0).
    Vec2 a = i ? points[i - 1] : b * 2 - c, d = i + 2 < points.size() ? points[i + 2] : c * 2 - b;
    for (int step = 1; step <= steps; ++step) {
      float t = float(step) / steps;
      smooth.push_back((b * 2 + (c - a) * t + (a * 2 - b * 5 + c * 4 - d) * (t * t) +
                        (b * 3 - a - c * 3 + d) * (t * t * t)) *
                       0.5f);
    }
  }
  return smooth;
}
float PathLength(std::span<const Vec2> points) {
  float length = 0;
  for (size_t i = 1; i < points.size(); ++i) length += Distance(points[i - 1], points[i]);
  return length;
}
// Walks along the sections until the rest of the way fits into one. On (0, 0), (10, 0), (10, 30),
// a share of 0.5 is 20 units: the first section uses up 10, and a third of the second leads to
// (10, 10).
Vec2 PointOnPath(std::span<const Vec2> points, float share) {
  if (points.empty()) return {};
  float way = PathLength(points) * share;
  for (size_t i = 1; i < points.size(); ++i) {
    float part = Distance(points[i - 1], points[i]);
    if (way <= part || i + 1 == points.size())
      return part ? Lerp(points[i - 1], points[i], way / part) : points[i];
    way -= part;
  }
  return points.back();
}

}  // namespace sprout
