#pragma once
// Describes the names of TextAnchor's values. Include it where DESCRIBE lists a field or method that uses
// them.
#include "engine/text/Text.h"

namespace sprout {

DESCRIBE_ENUM(TextAnchor, UpperLeft, UpperCenter, UpperRight, MiddleLeft, MiddleCenter, MiddleRight,
              LowerLeft, LowerCenter, LowerRight);

}  // namespace sprout
