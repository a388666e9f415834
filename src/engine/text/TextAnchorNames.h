#pragma once
// The names of TextAnchor's values, for types whose description has such a field or argument.
#include "engine/text/Text.h"

namespace sprout {

DESCRIBE_ENUM(TextAnchor, UpperLeft, UpperCenter, UpperRight, MiddleLeft, MiddleCenter, MiddleRight,
              LowerLeft, LowerCenter, LowerRight);

}  // namespace sprout
