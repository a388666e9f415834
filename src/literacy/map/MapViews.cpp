#include "literacy/map/MapViews.h"

#include <cmath>

#include "engine/draw/Painter.h"
#include "engine/motion/Tween.h"
#include "engine/ui/ScrollView.h"

namespace sprout {

// ---- The landscape of the map ----

void MapBackdrop::Awake() {
  for (auto& name : trees) treePictures.push_back(Load<Picture>(name));
  for (auto& name : things) thingPictures.push_back(Load<Picture>(name));
}

// Draws the landscape behind the levels. Its distant layers move more slowly than the levels when the map
// scrolls.
void MapBackdrop::Draw(Painter& painter) {
  Box view = painter.View();
  float ground = object->LocalBox().y;
  if (sky) painter.Image(*sky, view);
  Scatter(painter, {cloud}, view, 460, 0.12f, 410, 430);
  Hills(painter, far, view, 0.3f, ground + 445, {});
  Scatter(painter, treePictures, view, 330, 0.3f, 346, 364);
  Hills(painter, middle, view, 0.55f, ground + 320, {});
  Hills(painter, near, view, 1, ground + 175, {});
  PutBetweenLevels(painter, view);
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

namespace {

// Produces random numbers from 0 to 1. The same place on the map always gets the same numbers, so the
// landscape never changes.
struct FixedChance {
  uint32_t state;
  explicit FixedChance(int place) : state((place + 1000) * 2654435761u) { (*this)(); }
  float operator()() { return ((state = state * 1664525u + 1013904223u) >> 8) / 16777216.f; }
};

}  // namespace

// Draws pictures at equal distances along the map. Their positions and sizes vary a little at random.
void MapBackdrop::Scatter(Painter& painter, const std::vector<Asset<Picture>>& pictures, Box view,
                          float distance, float share, float low, float high) const {
  if (pictures.empty()) return;
  float shift = view.x * (1 - share), ground = object->LocalBox().y;
  int from = std::floor((view.x - shift) / distance) - 1,
      to = std::ceil((view.Right() - shift) / distance) + 1;
  for (int i = from; i <= to; ++i) {
    FixedChance next(i);
    Picture* picture = pictures[(i + 1000) % pictures.size()];
    if (!picture) continue;
    Vec2 size = picture->designSize() * (0.8f + 0.4f * next());
    float x = shift + (i + 0.7f * next()) * distance, y = ground + Lerp(low, high, next());
    float room = RoomBesideRides({x, y, size.x, size.y});
    painter.Image(*picture, {x + size.x * (1 - room) / 2, y, size.x * room, size.y * room});
  }
}

// Returns how much a distant tree must shrink, as a factor from 0 to 1. Trees behind a ride or a sign shrink
// to nothing, because parts of them would stick out.
float MapBackdrop::RoomBesideRides(Box place) const {
  float room = 1;
  auto stayBeside = [&](const Object& ride) {
    const Box box = ride.LocalBox();
    const Vec2 at = object->ToLocal(Vec2(ride.Position()));
    if (!ride.IsActive() || place.y > at.y + box.Top()) return;
    const float gap = std::max(at.x + box.x - place.Right(), place.x - at.x - box.Right());
    room = std::min(room, std::clamp(1 + gap / 25, 0.f, 1.f));
  };
  for (const Object* ride : object->Children()) stayBeside(*ride);
  if (const Object* signs = levels ? levels->Parent()->Child("arrows") : nullptr)
    for (const Object* sign : signs->Children()) stayBeside(*sign);
  return room;
}

// Draws small objects between the levels. They stand below the road if there is enough grass, otherwise above
// it.
void MapBackdrop::PutBetweenLevels(Painter& painter, Box view) const {
  constexpr float Above = 34, Below = 62, Lowest = 122;
  const float ground = object->LocalBox().y;
  if (!levels || thingPictures.empty()) return;
  const Matrix toLocal = object->World().Inverse();
  auto placeOf = [&](int level) { return toLocal * Vec2(levels->Child(level)->Position()); };
  for (int i = 1; i < levels->ChildCount(); ++i) {
    Vec2 before = placeOf(i - 1), after = placeOf(i);
    if (after.x < view.x || before.x > view.Right()) continue;
    FixedChance next(i);
    Picture* picture = thingPictures[i % thingPictures.size()];
    if (!picture || next() < 0.25f) continue;
    Vec2 size = picture->designSize() * (0.8f + 0.4f * next()), road = (before + after) * 0.5f;
    float below = road.y - Below - size.y;
    float y = below > ground + Lowest ? Lerp(ground + Lowest, below, next()) : road.y + Above;
    Box place{road.x - size.x / 2, y, size.x, size.y};
    if (RoomBesideRides(place) == 1) painter.Image(*picture, place);
  }
}

// ---- The road of the map ----

const std::vector<Vec2>& MapRoad::Way() {
  if (!places || places->ChildCount() == known) return way;
  known = places->ChildCount();
  std::vector<Vec2> points;
  for (Object* place : places->Children()) points.push_back(object->ToLocal(Vec2(place->Position())));
  if (points.size() < 2) return way;
  // Extends the road beyond the first and the last level.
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
