#pragma once
// Checks whether a point is inside a polygon. Level scripts know the function by this name.
#include <span>

#include "engine/physics/HitShapes.h"

namespace sprout::MathTool {

inline bool IsPointInPolygon(Vec2 p, std::span<const Vec2> vertexs) { return Shapes::IsInside(p, vertexs); }

}  // namespace sprout::MathTool
