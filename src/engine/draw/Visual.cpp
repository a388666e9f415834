#include "engine/draw/Visual.h"

#include "engine/core/Type.h"

namespace sprout {

Box Visual::Bounds() const { return {}; }

Box Visual::WorldBounds() const {
  Box own = Bounds();
  const Matrix& world = object->World();
  Vec2 corners[]{world * Vec2{own.x, own.y}, world * Vec2{own.Right(), own.y},
                 world * Vec2{own.Right(), own.Top()}, world * Vec2{own.x, own.Top()}};
  return Box::Around(corners[0], corners[2]).Including(Box::Around(corners[1], corners[3]));
}

void Mask::Outline(std::vector<Vec2>& points) const {
  Box box = object->LocalBox();
  RoundedOutline(box, corner, std::max(box.width, box.height) / 500, points);
}

bool Mask::Contains(Vec2 worldPoint) const {
  std::vector<Vec2> points;
  Outline(points);
  Vec2 at = object->ToLocal(worldPoint);
  int left = 0, right = 0;
  for (size_t i = 0; i < points.size(); ++i) {
    Vec2 from = points[i], to = points[(i + 1) % points.size()];
    (Cross(to - from, at - from) >= 0 ? left : right)++;
  }
  return points.size() > 2 && (!left || !right);
}

DESCRIBE(Visual, Field(color), Field(sortingLayer), Field(order));
DESCRIBE(Mask, Field(corner));

}  // namespace sprout
