#pragma once
// The geometry of tracing: smoothed strokes, lines that grow along them, and which nodes a finger reaches.
#include <functional>
#include <span>
#include <vector>

#include "engine/core/Task.h"
#include "engine/draw/Line.h"

namespace sprout {

// A Catmull-Rom spline through the nodes, 20 points for each. It begins just past the first node and ends on
// the last one.
std::vector<Vec2> GetDrawPath(std::span<const Vec2> nodes);

// Smoothed points a frame, by the number of a stroke's nodes.
int TipLineSpeed(int nodeCount);
int SmallLineSpeed(int nodeCount);

// Adds `speed` points a frame. `grown` hears of the first and the last one of each frame.
Task GrowLine(Ref<Line> line, std::vector<Vec2> points, int speed,
              std::function<void(Vec2, Vec2)> grown = {});

// How many nodes from `next` on lie in the rectangle without a gap. Its right and top edge are outside.
int NodesInReach(std::span<const Vec3> nodes, int next, Box rectangle);

// The places that a finger has passed, close enough together to miss nothing. The last one is `to`.
std::vector<Vec2> FingerSteps(Vec2 from, Vec2 to);
// Where in the world the finger came down. A quick one has moved on by the end of that frame.
Vec2 PressPoint();

}  // namespace sprout
