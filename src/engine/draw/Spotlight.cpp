#include "engine/draw/Spotlight.h"

#include "engine/core/Type.h"

namespace sprout {

void Spotlight::ShowWorld(Box place, float margin) {
  Vec2 low = object->ToLocal({place.x, place.y}), high = object->ToLocal({place.Right(), place.Top()});
  Box hole = Box::Around(low, high);
  center = hole.Center();
  size = Vec2{hole.width + 2 * margin, hole.height + 2 * margin};
}

bool Spotlight::IsInHole(Vec2 worldPoint) const {
  Vec2 half = size.get() / 2, away = object->ToLocal(worldPoint) - center.get();
  float radius = std::min({corner.get(), half.x, half.y});
  Vec2 beyond{std::max(std::abs(away.x) - half.x + radius, 0.f),
              std::max(std::abs(away.y) - half.y + radius, 0.f)};
  return half.x > 0 && half.y > 0 && beyond.SquaredLength() <= radius * radius;
}

void Spotlight::Draw(Painter& painter) {
  Vec2 whole = size;
  painter.Cover({center->x - whole.x / 2, center->y - whole.y / 2, whole.x, whole.y}, {}, corner);
}

DESCRIBE(Spotlight, Base(Visual), Field(center), Field(size), Field(corner), Method(ShowWorld),
         Method(IsInHole));

}  // namespace sprout
