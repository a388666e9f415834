#pragma once
// A sprite renderer: shows a picture in the world, with its pivot at the object's position.
#include "engine/draw/Visual.h"

namespace sprout {

class SpriteView : public Visual {
 public:
  Repaints<Asset<Picture>> picture;
  Repaints<bool> flipX, flipY;  // if true, the picture is mirrored around its pivot
  Repaints<Vec2> size;  // the size in world units; 0: the picture's own size, at 100 pixels for each unit

  Vec2 DrawnSize() const;
  Box Bounds() const override;
  void Draw(Painter& painter) override;
};

}  // namespace sprout
