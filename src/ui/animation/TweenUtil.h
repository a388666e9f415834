#pragma once
// Tweens with the parameters that screens and level scripts use. At the end, TweenOncomplete is called on the
// target's components with `completeparams`, which identifies the tween. easeType and loopType are the
// numbers of Ease and Loop.
//
//   TweenUtil::MoveTo(card, object, {3, 1}, 0.4f, 0, "home");
#include <string>

#include "engine/motion/Tween.h"

namespace sprout {

namespace TweenUtil {

// Makes the options that all these tweens share.
TweenOptions GetHashtable(Object* target, float time, float speed, std::string completeparams, int easeType,
                          int loopType);

// A kind of tween, which is called like a function.
template <class Amount>
struct Starter {
  Tween (*begin)(Object* go, Amount amount, TweenOptions options);
  // If `speed` is above 0, it replaces `time`.
  Tween operator()(Object* go, Object* target, Amount amount, float time = 1, float speed = 0,
                   std::string completeparams = {}, int easeType = static_cast<int>(Ease::Linear),
                   int loopType = static_cast<int>(Loop::None)) const {
    return begin(go, amount,
                 GetHashtable(target, time, speed, std::move(completeparams), easeType, loopType));
  }
};

// Positions in the world. The "From" version starts at the given position and ends at the current one.
extern const Starter<Vec3> MoveTo, MoveFrom;
// The object's own scale: to a value, from a value, plus a value, or times a value.
extern const Starter<Vec3> ScaleTo, ScaleFrom, ScaleAdd, ScaleBy;
// Rotation in degrees around z. "To" and "From" use world angles and the shorter way; "By" counts full turns.
extern const Starter<Vec3> RotateTo, RotateFrom, RotateAdd, RotateBy, PunchRotation;
extern const Starter<float> FadeTo, FadeFrom;
// Changes a number and calls TweenOnUpdate(go) on the target's components in each frame.
Tween ValueTo(Object* go, Object* target, float from, float to, float time = 1,
              std::string completeparams = {}, int easeType = static_cast<int>(Ease::Linear),
              int loopType = static_cast<int>(Loop::None));

}  // namespace TweenUtil

}  // namespace sprout
