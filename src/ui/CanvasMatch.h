#pragma once
// Wide screens show a canvas as it is drawn; on others it gives way in both directions.
#include <cmath>

#include "engine/draw/Canvas.h"
#include "platform/ApplicationUtil.h"

namespace sprout {

inline void MatchScreen(Canvas& canvas, float onPads, float on16To9) {
  const Vec2 screen = ScreenShape::Present();
  const int hundredths = int(std::floor(screen.x / screen.y * 100 + 0.001f));
  if (hundredths <= 177) canvas.match = hundredths < 177 ? onPads : on16To9;
}

}  // namespace sprout
