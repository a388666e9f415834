#pragma once
// Tweens in the form that screens and level scripts use everywhere. When one ends, TweenOncomplete is called
// on the target's components with `completeparams`, so that they can tell their tweens apart. Eases and loops
// are the numbers of Ease and Loop.
//
//   TweenUtil::MoveTo(card, object, {3, 1}, 0.4f, 0, "home");
#include <string>

#include "engine/motion/Tween.h"

namespace sprout {

namespace TweenUtil {

// The options of all of them.
TweenOptions GetHashtable(Object* target, float time, float speed, std::string completeparams, int easeType,
                          int loopType);

// One kind of tween, called like a function.
template <class Amount>
struct Starter {
  Tween (*begin)(Object* go, Amount amount, TweenOptions options);
  // `speed`, when above 0, decides instead of the time.
  Tween operator()(Object* go, Object* target, Amount amount, float time = 1, float speed = 0,
                   std::string completeparams = {}, int easeType = static_cast<int>(Ease::Linear),
                   int loopType = static_cast<int>(Loop::None)) const {
    return begin(go, amount,
                 GetHashtable(target, time, speed, std::move(completeparams), easeType, loopType));
  }
};

// In the world; "From" begins there and ends where the object is now.
extern const Starter<Vec3> MoveTo, MoveFrom;
// The object's own scale: up to it, from it, so much more, and so many times as large.
extern const Starter<Vec3> ScaleTo, ScaleFrom, ScaleAdd, ScaleBy;
// Degrees around z. To and From mean the world and go the short way; By counts full turns.
extern const Starter<Vec3> RotateTo, RotateFrom, RotateAdd, RotateBy, PunchRotation;
extern const Starter<float> FadeTo, FadeFrom;
// Calls TweenOnUpdate(go) of the target meanwhile.
Tween ValueTo(Object* go, Object* target, float from, float to, float time = 1,
              std::string completeparams = {}, int easeType = static_cast<int>(Ease::Linear),
              int loopType = static_cast<int>(Loop::None));

}  // namespace TweenUtil

}  // namespace sprout
