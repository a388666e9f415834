#include "books/curl/CurlGeometry.h"

namespace sprout {

static float Direction(Vec2 from, Vec2 to) { return std::atan2(to.y - from.y, to.x - from.x); }
static float Degrees(float radians) { return radians * 57.29578f; }

static Vec2 WithinCircle(Vec2 point, Vec2 center, float radius) {
  const float distance = Distance(center, point);
  return distance <= radius ? point : center + (point - center) * (radius / distance);
}

void CurlGeometry::CalcCurlCriticalPoints(Vec2 bookSize) {
  const Vec2 half = bookSize / 2;
  sb = {0, -half.y};
  st = {0, half.y};
  ebl = -half;
  ebr = {half.x, -half.y};
  radius1 = Distance(sb, ebr);
  radius2 = Distance(st, ebr);
}

Vec2 CurlGeometry::Calc_C_Position(Vec2 followLocation) const {
  return WithinCircle(WithinCircle(followLocation, sb, radius1), st, radius2);
}

// Calculates where the page is folded. The fold is the perpendicular bisector between the place to which the
// corner was pulled and the place where it lies flat.
float CurlGeometry::Calc_T0_T1_Angle(Vec2 c, Vec2 bookCorner, Vec2& t1) const {
  const Vec2 t0 = (c + bookCorner) / 2;
  t1 = {t0.x - (bookCorner.y - t0.y) * std::tan(Direction(t0, bookCorner)), sb.y};
  t1.x = normalizeT1X(t1, bookCorner, sb);
  return Degrees(Direction(t0, t1));
}

float CurlGeometry::normalizeT1X(Vec2 t1, Vec2 corner, Vec2 sb) {
  return (t1.x - sb.x) * (corner.x - sb.x) < 0 ? sb.x : t1.x;
}

CurlPose CurlGeometry::Pose(FlipMode mode, Vec2 followLocation) const {
  CurlPose pose{.c = Calc_C_Position(followLocation), .t1 = {}};
  const float fold = Calc_T0_T1_Angle(pose.c, RestingCorner(mode), pose.t1);
  pose.faceAngle = Degrees(Direction(pose.c, pose.t1));
  if (mode == FlipMode::RightToLeft) {
    pose.maskAngle = fold < -90 ? fold + 90 : fold - 90;
  } else {
    pose.maskAngle = fold < 0 ? fold + 90 : fold - 90;
    pose.faceAngle -= 180;
  }
  // If the corner is pulled exactly along the lower edge, the fold is vertical, and its angle can't be
  // calculated like that of other folds.
  if (std::abs(pose.c.y - sb.y) < 0.01f && pose.c != RestingCorner(mode)) pose.maskAngle = 0;
  return pose;
}

}  // namespace sprout
