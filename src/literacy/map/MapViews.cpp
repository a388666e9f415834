#include "literacy/map/MapViews.h"

#include <cmath>

#include "engine/draw/Painter.h"
#include "engine/motion/Tween.h"
#include "engine/ui/ScrollView.h"

namespace sprout {

// ---- The landscape ----

void MapBackdrop::Awake() {
  for (auto& name : trees) treePictures.push_back(Load<Picture>(name));
  for (auto& name : things) thingPictures.push_back(Load<Picture>(name));
}

// Own coordinates move with the levels, so a part that moves more slowly is pushed after the view.
void MapBackdrop::Draw(Painter& painter) {
  Box view = painter.View();
  float ground = object->LocalBox().y;
  if (sky) painter.Image(*sky, view);
  Scatter(painter, {cloud}, view, 460, 0.12f, 370, 395, 1);
  Hills(painter, far, view, 0.3f, ground + 395, {});
  Scatter(painter, treePictures, view, 330, 0.55f, 296, 314, 1);
  Hills(painter, middle, view, 0.55f, ground + 320, {});
  Hills(painter, near, view, 1, ground + 175, {});
  Scatter(painter, thingPictures, view, 250, 1, 122, 150, 1);
}

void MapBackdrop::Hills(Painter& painter, Picture* hills, Box view, float share, float top,
                        Color color) const {
  if (!hills) return;
  Vec2 size = hills->designSize();
  float shift = view.x * (1 - share);
  float first = shift + std::floor((view.x - shift) / size.x) * size.x;
  float bottom = top - size.y;
  for (float x = first; x < view.Right(); x += size.x) {
    painter.Image(*hills, {x, bottom, size.x, size.y}, color);
    if (bottom > view.y) painter.Image(*hills, {x, view.y, size.x, bottom - view.y}, {0, 0, 1, 0.05f}, color);
  }
}

// Evenly, but shifted and sized by chance, always in the same way.
void MapBackdrop::Scatter(Painter& painter, const std::vector<Asset<Picture>>& pictures, Box view,
                          float distance, float share, float low, float high, float scale) const {
  if (pictures.empty()) return;
  float shift = view.x * (1 - share), ground = object->LocalBox().y;
  int from = std::floor((view.x - shift) / distance) - 1,
      to = std::ceil((view.Right() - shift) / distance) + 1;
  for (int i = from; i <= to; ++i) {
    uint32_t chance = (i + 1000) * 2654435761u;
    auto next = [&chance] { return ((chance = chance * 1664525u + 1013904223u) >> 8) / 16777216.f; };
    next();
    Picture* picture = pictures[(i + 1000) % pictures.size()];
    if (!picture) continue;
    Vec2 size = picture->designSize() * (scale * (0.8f + 0.4f * next()));
    float x = shift + (i + 0.7f * next()) * distance, y = ground + Lerp(low, high, next());
    painter.Image(*picture, {x, y, size.x, size.y});
  }
}

// ---- The road ----

const std::vector<Vec2>& MapRoad::Way() {
  if (!places || places->ChildCount() == known) return way;
  known = places->ChildCount();
  std::vector<Vec2> points;
  for (Object* place : places->Children()) points.push_back(object->ToLocal(Vec2(place->Position())));
  if (points.size() < 2) return way;
  // It comes from somewhere and leads on.
  points.insert(points.begin(), points.front() + Vec2{-400, 40});
  points.push_back(points.back() + Vec2{900, 40});
  way = SmoothPath(points, 10);
  return way;
}

void MapRoad::Draw(Painter& painter) {
  const auto& all = Way();
  Box view = painter.View();
  auto from = std::lower_bound(all.begin(), all.end(), view.x - 120, [](Vec2 p, float x) { return p.x < x; });
  auto to = std::upper_bound(from, all.end(), view.Right() + 120, [](float x, Vec2 p) { return x < p.x; });
  std::span<const Vec2> seen(from, to);
  if (seen.size() < 2) return;
  std::vector<Vec2> lower(seen.begin(), seen.end());
  for (Vec2& point : lower) point.y -= 5;
  painter.tint = {1, 1, 1, painter.tint.a};
  painter.Polyline(lower, width + 10, edge);
  painter.Polyline(seen, width, color);
  for (size_t i = 0; i + 1 < seen.size(); i += 2) {
    Vec2 at = (seen[i] + seen[i + 1]) * 0.5f;
    painter.Ellipse({at.x - 5, at.y - 3.5f, 10, 7}, dots);
  }
}

void LateImage::Draw(Painter& painter) {
  if (!path.empty()) picture = Load<Picture>(std::exchange(path, {}));
  Image::Draw(painter);
}

DESCRIBE(MapBackdrop, Base(Visual), Field(trees), Field(things), Field(sky), Field(far), Field(middle),
         Field(near), Field(cloud));
DESCRIBE(MapRoad, Base(Visual), Field(places), Field(edge), Field(dots), Field(width));
DESCRIBE(LateImage, Base(Image), Field(path));

}  // namespace sprout
