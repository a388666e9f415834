/*
 * Draws a plain rectangle, a nine-slice or a whole picture, and cuts it down if `fill` is below 1.
 * Straight fills of rectangles and nine-slices are clipped; other partial fills go to
 * Painter::Filled.
 */
#include "engine/ui/Image.h"

#include "engine/core/Type.h"

namespace sprout {

void Image::UseNaturalSize() {
  if (picture) object->SetSize(picture->designSize());
}

Box Image::DrawnBox() const {
  Box box = object->LocalBox();
  if (!keepsProportions || !picture) return box;
  Vec2 natural = picture->designSize();
  // The smaller scale lets both sides fit: 200 by 100 in a box of 100 by 100 gives 0.5, so 100 by
  // 50, centred.
  float scale = std::min(box.width / natural.x, box.height / natural.y);
  Vec2 size = natural * scale, corner = box.Center() - size / 2;
  return {corner.x, corner.y, size.x, size.y};
}

void Image::Draw(Painter& painter) {
  const Picture* shown = picture;
  Box box = DrawnBox();
  bool stretches = !shown || (sliced && shown->rim != Rim{});
  // Relies on Horizontal and Vertical being the first two values.
  bool straight = fillShape <= FillShape::Vertical;
  if (fill <= 0) return;
  if (fill < 1 && !(stretches && straight))
    return painter.Filled(shown ? *shown : Picture::White(), box, {fillShape, fill, fillOrigin, clockwise});
  // Cuts off a partly filled nine-slice picture instead of resizing it, so that its borders keep their size.
  if (fill < 1) {
    Box part = box;
    (fillShape == FillShape::Horizontal ? part.width : part.height) *= fill;
    // Filling from the right or top: a box 200 wide at 0.25 keeps 50, starting at 150. The side
    // that wasn't shortened doesn't move.
    if (fillOrigin == 1) {
      part.x = box.Right() - part.width;
      part.y = box.Top() - part.height;
    }
    painter.PushClip(part);
  }
  if (!shown) painter.Rectangle(box, {}, radius);
  else if (stretches) painter.NineSlice(*shown, box, shown->rim, 1 / shown->density);
  else painter.Image(*shown, box);
  if (fill < 1) painter.PopClip();
}

DESCRIBE_ENUM(FillShape, Horizontal, Vertical, Radial90, Radial180, Radial360);
DESCRIBE(Image, Base(Visual), Field(picture), Field(radius), Field(fill), Field(fillShape), Field(fillOrigin),
         Field(clockwise), Field(sliced), Field(keepsProportions), Field(catchesTouches), Method(SetPicture),
         Method(SetFill), Method(UseNaturalSize));

}  // namespace sprout
