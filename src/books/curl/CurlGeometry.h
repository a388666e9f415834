#pragma once
// The geometry of page curling: a page whose lower outer corner is pulled across the open book. Coordinates
// start in the middle of the book, angles are in degrees.
#include "engine/core/Geometry.h"

namespace sprout {

enum class FlipMode { RightToLeft, LeftToRight };  // turning forward, turning backward

struct CurlPose {
  Vec2 c;               // position of the pulled corner
  Vec2 t1;              // where the fold meets the lower edge of the book
  float maskAngle = 0;  // rotation of the mask, whose side edge lies on the fold
  float faceAngle = 0;  // rotation of the page face that moves with the corner
};

struct CurlGeometry {
  Vec2 sb, st;        // the bottom and the top of the spine
  Vec2 ebl, ebr;      // the book's lower left and right corners
  float radius1 = 0;  // longest possible distance of the pulled corner from `sb`
  float radius2 = 0;  // longest possible distance of the pulled corner from `st`

  void CalcCurlCriticalPoints(Vec2 bookSize);
  // the position nearest to the finger that the corner can reach
  Vec2 Calc_C_Position(Vec2 followLocation) const;
  float Calc_T0_T1_Angle(Vec2 c, Vec2 bookCorner, Vec2& t1) const;
  static float normalizeT1X(Vec2 t1, Vec2 corner, Vec2 sb);  // keeps the fold from crossing the spine

  Vec2 RestingCorner(FlipMode mode) const { return mode == FlipMode::RightToLeft ? ebr : ebl; }
  CurlPose Pose(FlipMode mode, Vec2 followLocation) const;
};

}  // namespace sprout
