#pragma once
// The geometry of a page whose lower outer corner is pulled across the book. Points are counted from the
// middle of the open book, angles are degrees.
#include "engine/core/Geometry.h"

namespace sprout {

enum class FlipMode { RightToLeft, LeftToRight };  // forward, backward

struct CurlPose {
  Vec2 c;               // the pulled corner
  Vec2 t1;              // where the fold meets the lower edge
  float maskAngle = 0;  // of the mask, whose side edge lies on the fold
  float faceAngle = 0;  // of the face that travels with the corner
};

struct CurlGeometry {
  Vec2 sb, st;        // bottom and top of the spine
  Vec2 ebl, ebr;      // the lower corners
  float radius1 = 0;  // how far a corner can get from sb
  float radius2 = 0;  // and from st

  void CalcCurlCriticalPoints(Vec2 bookSize);
  Vec2 Calc_C_Position(Vec2 followLocation) const;  // as near as the paper lets the corner come
  float Calc_T0_T1_Angle(Vec2 c, Vec2 bookCorner, Vec2& t1) const;
  static float normalizeT1X(Vec2 t1, Vec2 corner, Vec2 sb);  // the fold never crosses the spine

  Vec2 RestingCorner(FlipMode mode) const { return mode == FlipMode::RightToLeft ? ebr : ebl; }
  CurlPose Pose(FlipMode mode, Vec2 followLocation) const;
};

}  // namespace sprout
