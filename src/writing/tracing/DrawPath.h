#pragma once
// The geometry of letter tracing: smoothed strokes, lines that grow along strokes, and the nodes of a stroke
// that a finger reaches.
#include <functional>
#include <span>
#include <vector>

#include "engine/core/Task.h"
#include "engine/draw/Line.h"

namespace sprout {

// Returns a Catmull-Rom spline through the nodes, with 20 points for each node. The first point lies just
// after the first node, the last one on the last node.
std::vector<Vec2> GetDrawPath(std::span<const Vec2> nodes);

// By how many smoothed points the line that demonstrates a stroke grows in each frame: `TipLineSpeed` for the
// large letter, `SmallLineSpeed` for the small model letter. `nodeCount` is the stroke's number of nodes.
int TipLineSpeed(int nodeCount);
int SmallLineSpeed(int nodeCount);

// Draws a line through `points` that grows by `speed` points in each frame. `grown` is called in each frame
// with the first and the last new point.
Task GrowLine(Ref<Line> line, std::vector<Vec2> points, int speed,
              std::function<void(Vec2, Vec2)> grown = {});

// Counts how many consecutive nodes, from index `next` on, lie inside the rectangle. Nodes on its right or
// top edge don't count.
int NodesInReach(std::span<const Vec3> nodes, int next, Box rectangle);

// Returns points along a finger's movement, so close together that the finger misses no node. The last one is
// `to`.
std::vector<Vec2> FingerSteps(Vec2 from, Vec2 to);
// Returns where the finger last touched down, in world coordinates. `Pointer::World()` isn't the same: the
// finger may have moved since, even within one frame.
Vec2 PressPoint();

}  // namespace sprout
