#pragma once
// The geometry of letter tracing: smoothed strokes, lines that grow along them, and the nodes that a finger
// reaches.
#include <functional>
#include <span>
#include <vector>

#include "engine/core/Task.h"
#include "engine/draw/Line.h"

namespace sprout {

// A Catmull-Rom spline through the nodes, with 20 points for each node. It begins just after the first node
// and ends on the last one.
std::vector<Vec2> GetDrawPath(std::span<const Vec2> nodes);

// How many smoothed points a demonstrated line grows per frame, for a stroke with `nodeCount` nodes.
int TipLineSpeed(int nodeCount);
int SmallLineSpeed(int nodeCount);

// Draws a line that grows by `speed` points per frame. `grown` gets the first and last new point of each
// frame.
Task GrowLine(Ref<Line> line, std::vector<Vec2> points, int speed,
              std::function<void(Vec2, Vec2)> grown = {});

// Counts the consecutive nodes from index `next` on that lie inside the rectangle. Its right and top edges
// don't belong to it.
int NodesInReach(std::span<const Vec3> nodes, int next, Box rectangle);

// Points along a finger's movement, close enough together to miss no node. The last one is `to`.
std::vector<Vec2> FingerSteps(Vec2 from, Vec2 to);
// Where the finger came down, in world coordinates. Pointer's position can be further along by the end of
// that frame.
Vec2 PressPoint();

}  // namespace sprout
