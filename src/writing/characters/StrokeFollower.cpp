#include "writing/characters/StrokeFollower.h"

#include "engine/motion/Tween.h"
#include "writing/tracing/DrawPath.h"

namespace sprout {

namespace {
constexpr float GoodPart = 0.25f;  // the share of a stroke's length that the child must write
// Strokes below this length are short: hardly longer than a finger is wide.
constexpr float ShortStroke = 1;
// A movement below this share of the stroke's length is a tap, because a tapping finger always slips a
// little.
constexpr float TapShare = 0.05f;

// Finds the point of a path that is nearest to `place`, and returns its distance from the path's start as a
// share of the path's length.
float ShareAt(const std::vector<Vec2>& way, Vec2 place) {
  float passed = 0, best = 0, nearest = std::numeric_limits<float>::max();
  for (size_t i = 1; i < way.size(); ++i) {
    const Vec2 piece = way[i] - way[i - 1];
    const float length = piece.Length();
    if (length == 0) continue;
    const float along = std::clamp(Dot(place - way[i - 1], piece) / length, 0.f, length);
    const float distance = Distance(place, way[i - 1] + piece * (along / length));
    if (distance < nearest) {
      nearest = distance;
      best = passed + along;
    }
    passed += length;
  }
  return passed > 0 ? best / passed : 0;
}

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

bool HasWritten(const std::vector<Vec2>& stroke, Vec2 began, Vec2 finger, bool isLifted) {
  const float share = ShareAt(stroke, finger) - ShareAt(stroke, began);
  if (share >= GoodPart) return true;
  const float length = PathLength(stroke);
  if (!isLifted || length == 0 || length >= ShortStroke) return false;
  // A short stroke also counts as written if the finger misses it, unless the finger taps or moves backwards.
  const float forward = Dot(finger - began, stroke.back() - stroke.front()) / (length * length);
  return forward > -GoodPart && Distance(began, finger) > TapShare * length;
}

void StrokeFollower::CutOffTweenNode() {
  if (passed + 2 < nodes.size()) nodes[passed] = tip;
}

// Returns where the pen belongs for a position of the finger: the matching point on the current section of
// the stroke. Sections that run to the right use the finger's x, other sections its y.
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
  // Near the right end of a section, the pen may follow the finger past the section's last node.
  float right = std::max(from.x, to.x);
  bool ahead = finger.x > right - 0.05f && finger.x < right;
  float y = ClampBetween(finger.y, from.y, ahead ? last.y : to.y);
  return {ClampBetween(from.x + lean * (y - from.y), from.x, to.x), ClampBetween(finger.y, from.y, to.y)};
}

}  // namespace sprout
