/*
 * Turns the few stored nodes of a stroke into dense points, and feeds such points to a line over
 * several frames. It also measures the finger against the nodes: a movement is split into small
 * steps, and the nodes inside a rectangle are counted from a given index. Apart from GrowLine,
 * which changes its line, the functions only compute and return values.
 */
#include "writing/tracing/DrawPath.h"

#include "engine/draw/Camera.h"
#include "engine/ui/Pointer.h"

namespace sprout {
namespace {

constexpr int PointsPerNode = 20;

struct Speeds {
  int upToNodes, tip, small;
};
constexpr Speeds SpeedTable[] = {{4, 4, 3}, {9, 6, 4}, {14, 8, 6}, {17, 10, 8}, {INT32_MAX, 12, 10}};

// Takes the first row that is large enough, so the rows must stay in ascending order. 10 nodes
// skip the rows for 4 and 9 and get the row for 14, with speeds 8 and 6. The INT32_MAX row ensures
// that a row is found.
const Speeds& SpeedsFor(int nodeCount) {
  return *std::ranges::find_if(SpeedTable, [&](const Speeds& row) { return nodeCount <= row.upToNodes; });
}

}  // namespace

std::vector<Vec2> GetDrawPath(std::span<const Vec2> nodes) {
  int count = int(nodes.size());
  if (count < 2) return {nodes.begin(), nodes.end()};
  bool closed = (nodes.front() - nodes.back()).SquaredLength() < 1e-10f;
  // Each section of the curve needs a neighbour on both sides, so one control point is added at
  // each end. A closed stroke takes them from its other end, which keeps the seam smooth; an open
  // one is extended in a straight line.
  std::vector<Vec2> controls{closed ? nodes[count - 2] : nodes[0] * 2 - nodes[1]};
  controls.insert(controls.end(), nodes.begin(), nodes.end());
  controls.push_back(closed ? nodes[1] : nodes[count - 1] * 2 - nodes[count - 2]);

  std::vector<Vec2> points;
  int total = PointsPerNode * count, sections = count - 1;
  for (int i = 1; i <= total; ++i) {
    // For 3 nodes there are 60 points on 2 sections: i = 30 gives 1.0, which is exactly the middle
    // node. i = 60 gives 2.0, which std::min puts at the end of section 1 instead of in a section
    // that doesn't exist.
    float along = float(i * sections) / float(total);
    int section = std::min(int(along), sections - 1);
    float u = along - float(section);
    Vec2 a = controls[section], b = controls[section + 1], c = controls[section + 2],
         d = controls[section + 3];
    Vec2 cubic = -a + b * 3 - c * 3 + d, square = a * 2 - b * 5 + c * 4 - d;
    points.push_back((cubic * (u * u * u) + square * (u * u) + (c - a) * u + b * 2) * 0.5f);
  }
  return points;
}

int TipLineSpeed(int nodeCount) { return SpeedsFor(nodeCount).tip; }
int SmallLineSpeed(int nodeCount) { return SpeedsFor(nodeCount).small; }

// The points are taken by value because the task outlives the call. `line` is tested again in each
// frame, since it may be destroyed in between. `speed` must be positive, or the loop wouldn't
// advance. 20 points at speed 8 are added as 8, 8 and 4.
Task GrowLine(Ref<Line> line, std::vector<Vec2> points, int speed, std::function<void(Vec2, Vec2)> grown) {
  for (size_t first = 0; first < points.size() && line; first += speed) {
    size_t end = std::min(first + speed, points.size());
    for (size_t i = first; i < end; ++i) line->SetPoint(int(i), points[i]);
    if (grown) grown(points[first], points[end - 1]);
    co_await NextFrame{};
  }
}

// Stops at the first node outside, even if later ones are inside again, so a stroke that crosses
// itself can't be finished early.
int NodesInReach(std::span<const Vec3> nodes, int next, Box rectangle) {
  auto inside = [&](Vec3 node) {
    return node.x >= rectangle.x && node.x < rectangle.Right() && node.y >= rectangle.y &&
           node.y < rectangle.Top();
  };
  int end = next;
  while (end < std::ssize(nodes) && inside(nodes[end])) ++end;
  return end - next;
}

std::vector<Vec2> FingerSteps(Vec2 from, Vec2 to) {
  constexpr float Step = 0.1f;
  // A distance of 0.25 gives 3 steps. A finger that hasn't moved still gives one step, and beyond
  // 20 units the limit of 200 makes the steps longer than 0.1.
  int count = std::clamp(int(std::ceil(Distance(from, to) / Step)), 1, 200);
  std::vector<Vec2> steps;
  for (int i = 1; i <= count; ++i) steps.push_back(Lerp(from, to, float(i) / float(count)));
  return steps;
}

Vec2 PressPoint() {
  Camera* camera = Camera::Main();
  // Without a main camera, the screen position is returned unconverted.
  return camera ? camera->ScreenToWorld(Pointer::PressedAt()) : Pointer::PressedAt();
}

}  // namespace sprout
