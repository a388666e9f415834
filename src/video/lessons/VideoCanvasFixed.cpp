// Sets the size of a lesson's film so that the whole picture is visible on every screen. The film must be on
// a canvas that is 768 design pixels high.
#include "engine/core/Type.h"
#include "platform/ApplicationUtil.h"

namespace sprout {

class VideoCanvasFixed : public Component {
 public:
  void Awake() override {
    const Vec2 screen = ScreenShape::Present();
    const float width = screen.x / screen.y * 768;
    object->SetSize(ScreenShape::IsPad(screen) ? Vec2{width, width / 1.77f} : Vec2{1366, 768});
  }
};
DESCRIBE(VideoCanvasFixed);

}  // namespace sprout
