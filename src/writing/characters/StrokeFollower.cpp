#include "writing/characters/StrokeFollower.h"

#include "writing/tracing/DrawPath.h"

namespace sprout {

namespace {
float ClampBetween(float value, float a, float b) {
  auto [least, most] = ReturnMinAndMax(a, b);
  return std::clamp(value, least, most);
}
}  // namespace

float ReturnValueA(Vec2 p1, Vec2 p2) {
  return p1.x == p2.x || p1.y == p2.y ? 0 : (p2.x - p1.x) / (p2.y - p1.y);
}

float ToFloat(const std::string& value) {
  size_t point = value.find('.');
  return std::strtof(value.substr(0, point == value.npos ? point : point + 4).c_str(), nullptr);
}

StrokeFollower::StrokeFollower(std::vector<Vec2> way, bool level)
    : StrokeFollower(std::move(way), Rules{.isLevel = level}) {}

StrokeFollower::StrokeFollower(std::vector<Vec2> way, Rules rules) : nodes(std::move(way)), rules(rules) {
  if (!nodes.empty()) tip = nodes.front();
}

void StrokeFollower::Follow(Vec2 from, Vec2 to, std::vector<Vec2>& pen) {
  for (Vec2 finger : FingerSteps(from, to)) {
    if (IsAtEnd()) return;
    if (rules.grip > 0 && Distance(finger, tip) > rules.grip) continue;
    tip = Place(finger);
    pen.push_back(tip);
    if (Distance(rules.fingerPasses ? finger : tip, nodes[passed + 1]) < rules.reach) ++passed;
  }
}

void StrokeFollower::CutOffTweenNode() {
  if (passed + 2 < nodes.size()) nodes[passed] = tip;
}

// On the present piece of the way. Pieces that run to the right follow the finger's x, others its y.
Vec2 StrokeFollower::Place(Vec2 finger) const {
  Vec2 from = nodes[passed], to = nodes[passed + 1], last = nodes.back();
  Vec2 way = to - from;
  float lean = ReturnValueA(from, to);
  if (rules.isLevel || (rules.followsX && lean != 0 && way.x > 0.2f)) {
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
