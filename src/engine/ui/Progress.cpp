/*
 * Two indicators clamp a value to the range from 0 to 1 and turn it into geometry. One resizes a
 * child object during layout and asks for a new layout when a field changes; the other paints two
 * sectors.
 */
#include "engine/ui/Progress.h"

#include "engine/core/Type.h"

namespace sprout {

void ProgressBar::FieldsChanged() {
  if (object) object->Rearrange();
}

void ProgressBar::Arrange() {
  Object* bar = fill.get();
  if (!bar) return;
  float part = std::clamp(value.get(), 0.f, 1.f);
  Vec2 room = object->Size() - Vec2{2 * margin, 2 * margin};
  // The bar is at least as wide as its round ends, but invisible at 0.
  float width = part > 0 ? std::max(room.x * part, std::min(room.y, room.x)) : 0;
  bar->SetRect({.anchorMin = {0, 0.5f},
                .anchorMax = {0, 0.5f},
                .pivot = {0, 0.5f},
                .position = {margin, 0},
                .size = {width, room.y}});
}

void ProgressRing::Draw(Painter& painter) {
  Box box = object->LocalBox();
  float outer = std::min(box.width, box.height) / 2, inner = full ? 0 : std::max(outer - thickness, 0.f);
  float part = std::clamp(value.get(), 0.f, 1.f);
  Color tint = painter.tint;
  // Divides the ring's own alpha out of the tint, so a tint alpha of 0.4 with a colour alpha of
  // 0.8 leaves 0.5 for the track. The lower bound prevents a division by zero.
  painter.tint = {1, 1, 1, tint.a / std::max(color->a, 1e-4f)};
  if (track->a > 0) painter.Sector(box.Center(), inner, outer, 0, 360, track);
  painter.tint = tint;
  // The sector's end stays at 90 degrees while its start moves back: a value of 0.25 starts at 0
  // and spans 90.
  if (part > 0) painter.Sector(box.Center(), inner, outer, 90 - 360 * part, 360 * part, {});
}

DESCRIBE(ProgressBar, Field(value), Field(fill), Field(margin), Method(Set));
DESCRIBE(ProgressRing, Base(Visual), Field(value), Field(thickness), Field(track), Field(full), Method(Set));

}  // namespace sprout
