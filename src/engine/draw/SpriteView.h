#pragma once
// A sprite renderer: a picture that stands in the world, on its pivot.
#include "engine/draw/Visual.h"

namespace sprout {

class SpriteView : public Visual {
 public:
  Repaints<Asset<Picture>> picture;
  Repaints<bool> flipX, flipY;  // around the pivot
  Repaints<Vec2> size;          // in units; 0 leaves it to the picture, 100 pixels to a unit

  Vec2 DrawnSize() const;
  Box Bounds() const override;
  void Draw(Painter& painter) override;
};

}  // namespace sprout
