#pragma once
// Values that depend on the shape of the screen. Most stand in the "pad" parts of scene files; these also
// differ between 16:9 and wider screens. Pads are told by ApplicationUtil::IsDeviceForPad.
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

inline float MainCameraAspect() {  // the design's without a camera
  return Camera::Main() ? Camera::Main()->Aspect() : DesignWidth / DesignHeight;
}

}  // namespace sprout
