#pragma once
// Common anchors and pivots of rectangles, by number.
#include "engine/core/Convert.h"

namespace sprout {

enum class AnchorPresets {
  TopLeft,
  TopCenter,
  TopRight,
  MiddleLeft,
  MiddleCenter,
  MiddleRight,
  BottomLeft,
  BottonCenter,
  BottomRight,
  BottomStretch,  // leaves the anchors unchanged
  VertStretchLeft,
  VertStretchRight,
  VertStretchCenter,
  HorStretchTop,
  HorStretchMiddle,
  HorStretchBottom,
  StretchAll
};
enum class PivotPresets {
  TopLeft,
  TopCenter,
  TopRight,
  MiddleLeft,
  MiddleCenter,
  MiddleRight,
  BottomLeft,
  BottomCenter,
  BottomRight
};

namespace RectTransformExtensions {
void SetAnchor(Object* rect, AnchorPresets preset, float offsetX = 0, float offsetY = 0);
void SetPivot(Object* rect, PivotPresets preset);
}  // namespace RectTransformExtensions

}  // namespace sprout
