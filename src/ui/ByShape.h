#pragma once
// Values that depend on the shape of the screen. Scene files have a "pad" part for that; use this for values
// that also differ between 16:9 and wider screens. ApplicationUtil::IsDeviceForPad tells which screens are
// pads.
#include "engine/draw/Camera.h"
#include "platform/ApplicationUtil.h"

namespace sprout {

struct ByShape {
  float pad, usual, wide = 1;

  float Of(float aspect) const {
    const int hundredths = static_cast<int>(aspect * 100 + 0.001f);
    return hundredths < 177 ? pad : hundredths == 177 ? usual : wide;
  }
  float Now() const { return Of(ScreenShape::Present().x / ScreenShape::Present().y); }
};

inline float MainCameraAspect() {  // the design's aspect ratio if there is no camera
  return Camera::Main() ? Camera::Main()->Aspect() : DesignWidth / DesignHeight;
}

}  // namespace sprout
