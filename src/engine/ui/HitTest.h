#pragma once
#include "engine/core/Object.h"

namespace sprout {

// For tools: finds the frontmost object that a finger would touch at a pixel, either a widget or a hit shape.
Object* HitTest(Vec2 pixel);

}  // namespace sprout
