#pragma once
// Functions that start tweens, for screens and level scripts. When a tween ends, TweenOncomplete is called on
// the components of `target`. It receives `completeparams`, which tells several tweens apart. `easeType` and
// `loopType` are the numbers of the values of Ease and Loop.
//
//   TweenUtil::MoveTo(card, object, {3, 1}, 0.4f, 0, "home");
#include <string>

#include "engine/motion/Tween.h"

namespace sprout {

namespace TweenUtil {

// Converts the parameters that all functions of TweenUtil share to TweenOptions.
TweenOptions GetHashtable(Object* target, float time, float speed, std::string completeparams, int easeType,
                          int loopType);

// A function object that starts one kind of tween, such as MoveTo.
template <class Amount>
struct Starter {
  Tween (*begin)(Object* go, Amount amount, TweenOptions options);
  // If `speed` is above 0, it determines the duration and `time` is ignored.
  Tween operator()(Object* go, Object* target, Amount amount, float time = 1, float speed = 0,
                   std::string completeparams = {}, int easeType = static_cast<int>(Ease::Linear),
                   int loopType = static_cast<int>(Loop::None)) const {
    return begin(go, amount,
                 GetHashtable(target, time, speed, std::move(completeparams), easeType, loopType));
  }
};

// Move an object to or from a position in the world. MoveFrom starts at the given position and ends at the
// object's current one.
extern const Starter<Vec3> MoveTo, MoveFrom;
// Change an object's own scale: to a value, from a value, by adding a value, or by multiplying with a value.
extern const Starter<Vec3> ScaleTo, ScaleFrom, ScaleAdd, ScaleBy;
// Rotate an object around the z axis, in degrees. RotateTo and RotateFrom use angles in the world and turn
// the shorter way. The amount of RotateBy is the number of full turns.
extern const Starter<Vec3> RotateTo, RotateFrom, RotateAdd, RotateBy, PunchRotation;
extern const Starter<float> FadeTo, FadeFrom;
// Changes a number from `from` to `to`. In each frame, TweenOnUpdate is called on the components of `target`.
Tween ValueTo(Object* go, Object* target, float from, float to, float time = 1,
              std::string completeparams = {}, int easeType = static_cast<int>(Ease::Linear),
              int loopType = static_cast<int>(Loop::None));

}  // namespace TweenUtil

}  // namespace sprout
