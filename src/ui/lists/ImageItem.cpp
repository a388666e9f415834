/*
 * Scales the item in each frame by its vertical distance from the scroll view, whose position and
 * size are read once in Start.
 */
#include "ui/lists/ImageItem.h"

namespace sprout {

void ImageItem::Start() {
  scrollPosY = scrollRect->Position().y;
  scrollLength = scrollRect->Size().x;
  scrollHeight = scrollRect->Size().y;
}
void ImageItem::Update() {
  float distance = std::abs(object->Position().y - scrollPosY), half = scrollHeight / 2;
  float nearness = std::max(0.f, 1 - distance / half);
  // With an `offset` of 0.5 and a view of width 968, the scale is 2.15 in the middle and 1.15 far
  // away.
  float length = scrollLength * (offset + nearness * (1 - offset)), scale = length / imgRectWidth + 0.15f;
  object->SetLocalScale({scale, scale, 1});
}

DESCRIBE(ImageItem, Field(scrollRect), Field(offset), Field(imgRectWidth));

}  // namespace sprout
