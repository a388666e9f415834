#pragma once
// Calculates the shape of a curling page while its lower outer corner is pulled across the open book.
// Coordinates are relative to the middle of the book, angles are in degrees.
#include "engine/core/Geometry.h"

namespace sprout {

// Turning a page forward, and turning it backward.
enum class FlipMode { RightToLeft, LeftToRight };

struct CurlPose {
  Vec2 c;   // position of the pulled corner
  Vec2 t1;  // the point where the fold meets the lower edge of the book
  // Rotation of the mask that cuts the page off at the fold.
  float maskAngle = 0;
  // Rotation of the side of the page that moves with the corner.
  float faceAngle = 0;
};

struct CurlGeometry {
  Vec2 sb, st;    // the lower and the upper end of the book's spine
  Vec2 ebl, ebr;  // the lower left and the lower right corner of the open book
  // The pulled corner can't be farther than this from the lower end of the spine.
  float radius1 = 0;
  // The pulled corner can't be farther than this from the upper end of the spine.
  float radius2 = 0;

  void CalcCurlCriticalPoints(Vec2 bookSize);
  // Returns the point nearest to the finger that the page's corner can reach without tearing the page.
  Vec2 Calc_C_Position(Vec2 followLocation) const;
  float Calc_T0_T1_Angle(Vec2 c, Vec2 bookCorner, Vec2& t1) const;
  // Moves the lower end of the fold if it lies beyond the book's spine.
  static float normalizeT1X(Vec2 t1, Vec2 corner, Vec2 sb);

  Vec2 RestingCorner(FlipMode mode) const { return mode == FlipMode::RightToLeft ? ebr : ebl; }
  CurlPose Pose(FlipMode mode, Vec2 followLocation) const;
};

}  // namespace sprout
