#pragma once
// Easing curves. Their numbers are part of scene data and scripts.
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

// From 0 at 0 to 1 at 1, for Punch back to 0; some go beyond on the way.
float Eased(Ease ease, float t);

}  // namespace sprout
