#pragma once
#include "engine/core/Object.h"

namespace sprout {

// For tools: the frontmost object that a finger would meet at that pixel, UI or hit shape.
Object* HitTest(Vec2 pixel);

}  // namespace sprout
