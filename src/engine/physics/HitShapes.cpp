/*
 * Computes where hit shapes lie in the world and finds those at a point, along a ray or
 * overlapping each other. Shapes enter a shared list when enabled and leave it when disabled, and
 * both report a screen change, on which the contact search depends. Queries walk these lists,
 * apply a ShapeFilter and build each outline afresh from the object's current matrix, so there is
 * no cached geometry to update. Flat shapes found at a point are then ranked by drawing order,
 * whereas boxes with depth are compared by z alone.
 */
#include "engine/physics/HitShapes.h"

#include "engine/draw/Canvas.h"
#include "engine/draw/Visual.h"
#include "engine/physics/ShapeSets.h"

namespace sprout {
namespace {

using Shapes::IsInside;

bool IsLeftOf(Vec2 from, Vec2 to, Vec2 point) { return Cross(to - from, point - from) > 0; }

// Two segments cross if the ends of each lie on different sides of the other. Parallel ones give
// false, so Gap() also measures the distances from their ends.
bool Crosses(Vec2 a, Vec2 b, Vec2 c, Vec2 d) {
  return IsLeftOf(a, b, c) != IsLeftOf(a, b, d) && IsLeftOf(c, d, a) != IsLeftOf(c, d, b);
}
float ToLine(Vec2 point, Vec2 a, Vec2 b) {
  Vec2 way = b - a;
  float length = way.SquaredLength();
  // The nearest point is kept between the ends. For the point (3, 1) and the side from (0, 0) to
  // (2, 0), the share 6 / 4 is cut to 1, and the distance is measured to (2, 0). A side without
  // length counts as its first point.
  float share = length > 0 ? std::clamp(Dot(point - a, way) / length, 0.f, 1.f) : 0;
  return Distance(point, a + way * share);
}
template <class Visitor>
void EachSide(std::span<const Vec2> outline, Visitor visit) {
  // The last corner is joined to the first. A circle's single point gives one side from the point
  // to itself, which lets Gap() treat circles like other outlines.
  for (size_t i = 0; i < outline.size(); ++i) visit(outline[i], outline[(i + 1) % outline.size()]);
}

// The visible area of the object, in its own coordinates.
Box ShownBox(const Object& object) {
  if (object.HasRect()) return object.LocalBox();
  Visual* visual = object.Get<Visual>();
  return visual ? visual->Bounds() : Box{};
}
std::array<Vec2, 4> Corners(const Matrix& world, Box box) {
  // The corners go round the box in order. GapTo() relies on this: corners 1 and 3 must be the
  // neighbours of corner 0.
  return {world * Vec2{box.x, box.y}, world * Vec2{box.Right(), box.y}, world * Vec2{box.Right(), box.Top()},
          world * Vec2{box.x, box.Top()}};
}

// The position of an object in the drawing order. Objects without a picture have one, too.
struct Rank {
  // The comparison follows the order in which the fields are declared, so moving a field changes
  // the sorting.
  struct Step {
    int layer, order;
    float nearness;
    std::vector<int> place;
    auto operator<=>(const Step&) const = default;
  };
  Step group, own;
  auto operator<=>(const Rank&) const = default;
};
// Lists the sibling indices from the root down, after the scene's index: child 3 of the first root
// object in the second scene gives {1, 0, 3}. A parent's list is the beginning of its child's, so
// the child ranks in front.
std::vector<int> TreePlace(const Object& object) {
  std::vector<int> place;
  const Object* at = &object;
  for (; at; at = at->Parent()) place.push_back(at->SiblingIndex());
  auto& scenes = World::Scenes();
  place.push_back(std::find(scenes.begin(), scenes.end(), object.GetScene()) - scenes.begin());
  std::reverse(place.begin(), place.end());
  return place;
}
Rank RankOf(const Object& object) {
  Rank::Step own{0, 0, -object.Position().z, TreePlace(object)};
  if (Visual* visual = object.Get<Visual>()) {
    own.layer = visual->sortingLayer;
    own.order = visual->order;
  }
  Canvas* canvas = Canvas::Of(object);
  // A nested canvas without its own order is ranked as part of the one around it, so the climb
  // ends at the first canvas with its own order or at the outermost.
  while (canvas && !canvas->ownOrder && canvas->object->Parent() && Canvas::Of(*canvas->object->Parent()))
    canvas = Canvas::Of(*canvas->object->Parent());
  if (!canvas) return {own, own};
  // Objects with a rect share the canvas's z, so that their own z does not affect their order
  // within it.
  if (object.HasRect()) own.nearness = -canvas->object->Position().z;
  return {{canvas->sortingLayer, canvas->order, -canvas->object->Position().z, TreePlace(*canvas->object)},
          own};
}

// The distance between two boxes is `width`. If they overlap, it is below 0, and `wayOut` is the shortest
// movement that separates them.
struct Gap {
  float width;
  Vec2 wayOut;
};
Gap GapTo(const DeepBox& box, const DeepBox& other) {
  auto [near, far] = box.Depths();
  auto [otherNear, otherFar] = other.Depths();
  // Boxes that do not overlap in depth are infinitely far apart, so no slack can make them touch.
  // Depths that merely meet count as apart.
  if (near >= otherFar || otherNear >= far) return {std::numeric_limits<float>::infinity(), {}};
  auto own = box.WorldCorners(), others = other.WorldCorners();
  Gap widest{-std::numeric_limits<float>::infinity(), {}};
  // The boxes may be rotated, so the directions across the sides of both are tested. The axis with
  // the greatest gap decides, which for overlapping boxes is the one with the least overlap.
  for (Vec2 side : {own[1] - own[0], own[3] - own[0], others[1] - others[0], others[3] - others[0]}) {
    if (side == Vec2{}) continue;
    Vec2 axis = Vec2{-side.y, side.x} / side.Length();
    auto range = [&](auto& corners) {
      auto [low, high] = std::minmax(
          {Dot(corners[0], axis), Dot(corners[1], axis), Dot(corners[2], axis), Dot(corners[3], axis)});
      return std::pair(low, high);
    };
    auto [low, high] = range(own);
    auto [otherLow, otherHigh] = range(others);
    // If `back` and `on` are both below 0, the boxes overlap along this axis. To leave the other box, this
    // one must move backwards by `-back` or forwards by `-on`.
    float back = otherLow - high, on = low - otherHigh;
    // With 0 to 2 against 1.5 to 4, `back` is -0.5 and `on` is -4, so the way out is half a unit
    // backwards.
    if (std::max(back, on) > widest.width) widest = {std::max(back, on), axis * (back > on ? back : -on)};
  }
  return widest;
}

}  // namespace

std::vector<FlatShape*>& FlatShapes() {
  // Created on first use and never destroyed, so shapes can still remove themselves while the
  // program ends.
  static auto& all = *new std::vector<FlatShape*>;
  return all;
}
std::vector<DeepBox*>& DeepBoxes() {
  static auto& all = *new std::vector<DeepBox*>;
  return all;
}

void SortToFront(std::vector<FlatShape*>& shapes) {
  if (shapes.size() < 2) return;
  std::vector<std::pair<Rank, FlatShape*>> ranked;
  for (FlatShape* shape : shapes) ranked.emplace_back(RankOf(*shape->object), shape);
  std::stable_sort(ranked.begin(), ranked.end(), [](auto& a, auto& b) { return a.first > b.first; });
  for (size_t i = 0; i < shapes.size(); ++i) shapes[i] = ranked[i].second;
}

bool HitShape::IsThere() const {
  // The determinant is negative for mirrored objects, hence the absolute value.
  return IsAlive() && IsRunning() && std::abs(object->World().Determinant()) > 1e-12f;
}

Box FlatShape::Outline::Bounds() const {
  // Needs at least one point. Starting from it, not from an empty box, keeps the origin out of the
  // bounds.
  Box bounds{points[0].x, points[0].y};
  for (Vec2 point : points) bounds = bounds.Including({point.x, point.y});
  return {bounds.x - radius, bounds.y - radius, bounds.width + 2 * radius, bounds.height + 2 * radius};
}
bool FlatShape::Outline::Contains(Vec2 point) const {
  if (points.size() == 1) return Distance(point, points[0]) <= radius;
  bool isNear = false;
  if (radius > 0) EachSide(points, [&](Vec2 a, Vec2 b) { isNear |= ToLine(point, a, b) <= radius; });
  return isNear || IsInside(point, points);
}
float FlatShape::Outline::Gap(const Outline& other) const {
  float reach = radius + other.radius, gap = std::numeric_limits<float>::infinity();
  // If one outline lies wholly inside the other, no sides cross, but then its first corner is
  // inside. The negative result only means touching; it does not tell how deep.
  if (IsInside(points[0], other.points) || IsInside(other.points[0], points)) return -reach;
  EachSide(points, [&](Vec2 a, Vec2 b) {
    EachSide(other.points, [&](Vec2 c, Vec2 d) {
      if (Crosses(a, b, c, d)) gap = 0;
      else gap = std::min({gap, ToLine(a, c, d), ToLine(c, a, b)});
    });
  });
  return gap - reach;
}

void FlatShape::OnEnable() {
  FlatShapes().push_back(this);
  ScreenChanged();
}
void FlatShape::OnDisable() {
  std::erase(FlatShapes(), this);
  ScreenChanged();
}
void DeepBox::OnEnable() {
  DeepBoxes().push_back(this);
  ScreenChanged();
}
void DeepBox::OnDisable() {
  std::erase(DeepBoxes(), this);
  ScreenChanged();
}

Box HitBox::Place() const {
  Box shown = ShownBox(*object);
  Vec2 extent{size->x > 0 ? size->x : shown.width, size->y > 0 ? size->y : shown.height};
  // The picture's own offset counts only if both sizes are 0. With a size of (0, 2), the width
  // comes from the picture, but the box is centred on `center`.
  Vec2 middle = center.get() + (size.get() == Vec2{} ? shown.Center() : Vec2{});
  return {middle.x - extent.x / 2, middle.y - extent.y / 2, extent.x, extent.y};
}
FlatShape::Outline HitBox::WorldOutline() const {
  auto corners = Corners(object->World(), Place());
  return {{corners.begin(), corners.end()}};
}
FlatShape::Outline HitCircle::WorldOutline() const {
  Vec2 scale = object->Scale();
  // A stretched circle stays a circle with the larger scale: radius 0.5 at scale (2, 1) becomes 1.
  return {{object->ToWorld(center)}, radius * std::max(scale.x, scale.y)};
}
FlatShape::Outline HitPolygon::WorldOutline() const {
  Outline outline;
  const Matrix& world = object->World();
  for (Vec2 point : points.get()) outline.points.push_back(world * (point + center));
  // Without corners the centre stands in, because Bounds() and Gap() read the first point.
  if (outline.points.empty()) outline.points.push_back(world * center.get());
  return outline;
}

Vec3 DeepBox::Size() const {
  Box shown = ShownBox(*object);
  return {size->x > 0 ? size->x : shown.width, size->y > 0 ? size->y : shown.height,
          size->z > 0 ? size->z : 1};
}
std::array<Vec2, 4> DeepBox::WorldCorners() const {
  Vec3 extent = Size();
  Vec2 middle = Vec2(center.get()) + (size->x > 0 || size->y > 0 ? Vec2{} : ShownBox(*object).Center());
  return Corners(object->World(), {middle.x - extent.x / 2, middle.y - extent.y / 2, extent.x, extent.y});
}
std::pair<float, float> DeepBox::Depths() const {
  float middle = object->Position().z + center->z, half = Size().z / 2;
  return {middle - half, middle + half};
}
bool DeepBox::Contains(Vec2 world) const { return IsThere() && IsInside(world, WorldCorners()); }

bool DeepBox::Touches(const DeepBox& other, float slack) const { return GapTo(*this, other).width <= slack; }

bool DeepBox::PushOut() {
  bool touched = false;
  // Moves the object several times, because leaving one box may push it into another.
  for (int round = 0; round < 8; ++round) {
    Vec2 way;
    for (DeepBox* other : DeepBoxes()) {
      if (other == this || other->trigger || !other->IsThere()) continue;
      auto [gap, out] = GapTo(*this, *other);
      if (gap < 0 && out.SquaredLength() > way.SquaredLength()) way = out;
    }
    // Overlaps below 0.0001 units count as none, so rounding cannot keep the rounds going. After
    // eight rounds the object may still overlap something; the result only tells that it was
    // moved.
    if (way.SquaredLength() < 1e-8f) break;
    touched = true;
    object->SetPosition(object->Position() + Vec3(way));
  }
  return touched;
}

bool ShapeFilter::Fits(const HitShape& shape) const {
  const Object& object = *shape.object;
  return layers >> (object.Layer() & 31) & 1 && (name.empty() || object.Name() == name) &&
         object.Name().ends_with(ending) && (tag.empty() || object.tag == tag);
}

namespace Shapes {
bool IsInside(Vec2 point, std::span<const Vec2> outline) {
  bool inside = false;
  for (size_t i = 0, j = outline.size() - 1; i < outline.size(); j = i++) {
    Vec2 a = outline[i], b = outline[j];
    // Counts the sides to the right of the point; an odd number means inside. Testing one end with
    // > and the other with its opposite counts a shared corner once and skips level sides, which
    // would divide by zero.
    if ((a.y > point.y) != (b.y > point.y) && point.x < (b.x - a.x) * (point.y - a.y) / (b.y - a.y) + a.x)
      inside = !inside;
  }
  return inside;
}
std::vector<FlatShape*> AllAt(Vec2 world, const ShapeFilter& filter) {
  std::vector<FlatShape*> found;
  for (FlatShape* shape : FlatShapes())
    if (filter.Fits(*shape) && shape->Contains(world)) found.push_back(shape);
  SortToFront(found);
  return found;
}
FlatShape* At(Vec2 world, const ShapeFilter& filter) {
  auto found = AllAt(world, filter);
  return found.empty() ? nullptr : found[0];
}

FlatShape* Along(Vec2 from, Vec2 direction, float length, const ShapeFilter& filter) {
  if (FlatShape* inside = At(from, filter)) return inside;
  if (direction == Vec2{}) return nullptr;
  direction = direction / direction.Length();
  FlatShape* nearest = nullptr;
  for (FlatShape* shape : FlatShapes()) {
    if (!filter.Fits(*shape) || !shape->IsThere()) continue;
    auto outline = shape->WorldOutline();
    auto hit = [&](float way) {
      if (way >= 0 && way <= length) {
        // Shortening the ray to each hit means that a later shape replaces this one only if it is
        // no further away.
        length = way;
        nearest = shape;
      }
    };
    if (outline.points.size() == 1) {
      Vec2 to = outline.points[0] - from;
      // `beside` is the centre's distance from the ray, `half` the square of half the chord. A
      // centre 5 ahead and 3 aside with radius 5 gives 25 - 9 = 16, so the ray enters at 5 - 4 =
      // 1.
      float beside = Cross(direction, to), half = outline.radius * outline.radius - beside * beside;
      if (half >= 0) hit(Dot(direction, to) - std::sqrt(half));
    }
    EachSide(outline.points, [&](Vec2 a, Vec2 b) {
      float slant = Cross(direction, b - a);
      if (std::abs(slant) < 1e-12f) return;
      // `along` is the share of the side at which the ray's line meets it; outside 0 to 1, the
      // line passes beside it.
      float along = Cross(a - from, direction) / slant;
      if (along >= 0 && along <= 1) hit(Cross(a - from, b - a) / slant);
    });
  }
  return nearest;
}

DeepBox* DeepAt(Vec2 world, const ShapeFilter& filter) {
  // Depths compare by the near side, then by the far side, so (1, 2) wins over (1, 3).
  DeepBox* nearest = nullptr;
  for (DeepBox* box : DeepBoxes())
    if (filter.Fits(*box) && box->Contains(world) && (!nearest || box->Depths() < nearest->Depths()))
      nearest = box;
  return nearest;
}
}  // namespace Shapes

DESCRIBE(HitShape, Field(trigger));
DESCRIBE(FlatShape, Base(HitShape), Field(center));
DESCRIBE(HitBox, Base(FlatShape), Field(size));
DESCRIBE(HitCircle, Base(FlatShape), Field(radius));
DESCRIBE(HitPolygon, Base(FlatShape), Field(points));
DESCRIBE(DeepBox, Base(HitShape), Field(center), Field(size), Field(held));

}  // namespace sprout
