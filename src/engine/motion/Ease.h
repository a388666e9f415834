#pragma once
// Easing curves. Scene files and scripts use their numbers, so don't reorder them.
#include "engine/core/Type.h"

namespace sprout {

enum class Ease {
  InQuad,
  OutQuad,
  InOutQuad,
  InCubic,
  OutCubic,
  InOutCubic,
  InQuart,
  OutQuart,
  InOutQuart,
  InQuint,
  OutQuint,
  InOutQuint,
  InSine,
  OutSine,
  InOutSine,
  InExpo,
  OutExpo,
  InOutExpo,
  InCirc,
  OutCirc,
  InOutCirc,
  Linear,
  Spring,
  InBounce,
  OutBounce,
  InOutBounce,
  InBack,
  OutBack,
  InOutBack,
  InElastic,
  OutElastic,
  InOutElastic,
  Punch,
};
DESCRIBE_ENUM(Ease, InQuad, OutQuad, InOutQuad, InCubic, OutCubic, InOutCubic, InQuart, OutQuart, InOutQuart,
              InQuint, OutQuint, InOutQuint, InSine, OutSine, InOutSine, InExpo, OutExpo, InOutExpo, InCirc,
              OutCirc, InOutCirc, Linear, Spring, InBounce, OutBounce, InOutBounce, InBack, OutBack,
              InOutBack, InElastic, OutElastic, InOutElastic, Punch);

// The eased progress: it runs from 0 to 1, for Punch back to 0. Some curves overshoot on the way.
float Eased(Ease ease, float t);

}  // namespace sprout
