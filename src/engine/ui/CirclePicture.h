#pragma once
// A picture cut to a circle, such as a child's profile picture.
#include "engine/ui/Image.h"

namespace sprout {

class CirclePicture : public Image {
 public:
  Repaints<float> rim;  // the width of the ring around the picture; 0: no ring
  Repaints<Color> rimColor;
  void Draw(Painter& painter) override;
};

}  // namespace sprout
