#include "engine/draw/SpriteView.h"

#include "engine/core/Type.h"

namespace sprout {

Vec2 SpriteView::DrawnSize() const {
  if (size.get() != Vec2{} || !picture) return size;
  return picture->designSize() / PixelsPerUnit;
}

Box SpriteView::Bounds() const {
  Vec2 drawn = DrawnSize(), pivot = picture ? picture->pivot : Vec2{0.5f, 0.5f};
  if (flipX) pivot.x = 1 - pivot.x;
  if (flipY) pivot.y = 1 - pivot.y;
  return {-pivot.x * drawn.x, -pivot.y * drawn.y, drawn.x, drawn.y};
}

void SpriteView::Draw(Painter& painter) {
  Box part{flipX ? 1.f : 0, flipY ? 1.f : 0, flipX ? -1.f : 1, flipY ? -1.f : 1};
  const Picture* shown = picture;
  if (!shown) return;
  // If the sprite has an explicit size, a picture with borders is drawn as a nine-slice.
  if (size.get() != Vec2{} && shown->rim != Rim{} && !flipX && !flipY)
    painter.NineSlice(*shown, Bounds(), shown->rim, 1 / (shown->density * PixelsPerUnit));
  else painter.Image(*shown, Bounds(), part);
}

DESCRIBE(SpriteView, Base(Visual), Field(picture), Field(flipX), Field(flipY), Field(size));

}  // namespace sprout
