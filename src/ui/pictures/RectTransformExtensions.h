#pragma once
// Sets the anchors and the pivot of a rectangle to common positions, such as the upper left corner.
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
  BottomStretch,  // SetAnchor doesn't change the anchors for this value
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
