#pragma once
// Easing curves. Don't reorder them, because scene files and scripts refer to them by number.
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
