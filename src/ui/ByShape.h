#pragma once
// A value that depends on the shape of the screen: one for tablets, one for 16:9 and one for wider screens.
// Scene files can only distinguish tablets from other screens, with their "pad" part.
// ApplicationUtil::IsDeviceForPad tells which screens are tablets.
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

// The width of the main camera's view divided by its height. Without a camera, it is the aspect ratio for
// which the screens were designed.
inline float MainCameraAspect() {
  return Camera::Main() ? Camera::Main()->Aspect() : DesignWidth / DesignHeight;
}

}  // namespace sprout
