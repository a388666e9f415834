#pragma once
// The names of TextAnchor, for files that describe a field or a method with one.
#include "engine/text/Text.h"

namespace sprout {

DESCRIBE_ENUM(TextAnchor, UpperLeft, UpperCenter, UpperRight, MiddleLeft, MiddleCenter, MiddleRight,
              LowerLeft, LowerCenter, LowerRight);

}  // namespace sprout
