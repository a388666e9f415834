#include "writing/characters/StrokeFollower.h"

#include <algorithm>

namespace sprout {

namespace {
constexpr float NodeReach = 0.2f;   // how near the pen must come to a node
constexpr float FingerStep = 0.1f;  // a quick finger is followed in steps as small as this

float ClampBetween(float value, float a, float b) {
  return std::clamp(value, std::min(a, b), std::max(a, b));
}
}  // namespace

StrokeFollower::StrokeFollower(std::vector<Vec2> way, bool level) : nodes(std::move(way)), level(level) {
  if (!nodes.empty()) tip = nodes.front();
}

void StrokeFollower::Follow(Vec2 from, Vec2 to, std::vector<Vec2>& pen) {
  int steps = std::clamp(int(std::ceil(Distance(from, to) / FingerStep)), 1, 200);
  for (int i = 1; i <= steps && !IsAtEnd(); ++i) {
    tip = Place(Lerp(from, to, float(i) / float(steps)));
    pen.push_back(tip);
    if (Distance(tip, nodes[passed + 1]) < NodeReach) ++passed;
  }
}

// On the present piece of the way. Pieces that run to the right follow the finger's x, others its y.
Vec2 StrokeFollower::Place(Vec2 finger) const {
  Vec2 from = nodes[passed], to = nodes[passed + 1], last = nodes.back();
  Vec2 way = to - from;
  float lean = way.x == 0 || way.y == 0 ? 0 : way.x / way.y;
  if (level || (lean != 0 && way.x > 0.2f)) {
    if (finger.x < from.x) return tip;
    return {finger.x, from.y + (lean != 0 ? (finger.x - from.x) / lean : 0)};
  }
  if (way.x == 0) return {from.x, finger.y};
  if (way.y == 0) return {finger.x, from.y};
  // Close to the right end of a piece the finger may run ahead.
  float right = std::max(from.x, to.x);
  bool ahead = finger.x > right - 0.05f && finger.x < right;
  float y = ClampBetween(finger.y, from.y, ahead ? last.y : to.y);
  return {ClampBetween(from.x + lean * (y - from.y), from.x, to.x), ClampBetween(finger.y, from.y, to.y)};
}

}  // namespace sprout
