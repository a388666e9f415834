#pragma once
// The point-in-polygon test, under the name that level scripts use.
#include <span>

#include "engine/physics/HitShapes.h"

namespace sprout::MathTool {

inline bool IsPointInPolygon(Vec2 p, std::span<const Vec2> vertexs) { return Shapes::IsInside(p, vertexs); }

}  // namespace sprout::MathTool
