#pragma once
// Colliders for touches and trigger contacts. There are flat shapes and boxes with depth; the two kinds never
// collide with each other. There is no gravity and no bouncing: whoever moves an object also decides where it
// stops.
#include <limits>
#include <span>

#include "engine/core/Object.h"

namespace sprout {

class HitShape;

struct Contact {
  enum class When { Begin, Stay, End };  // Stay follows Begin in every fixed step until End
  When when;
  bool passes;  // true if at least one of the two is a trigger; else both are solid
  HitShape& own;
  HitShape& other;
};

// The interface of components that react when something touches their object. A destroyed shape causes no
// End.
class ContactTarget {
 public:
  virtual ~ContactTarget() = default;
  virtual void OnContact(const Contact& contact) = 0;
};

class HitShape : public Component {
 public:
  Repaints<bool> trigger;  // a trigger: other shapes can pass through it

  bool IsThere() const;  // true if it is enabled on an active object that is not scaled to nothing
};

// A flat collider, defined in the object's own coordinates. The object may be rotated, mirrored and
// stretched.
class FlatShape : public HitShape {
 public:
  struct Outline {
    std::vector<Vec2> points;  // a circle has only one point
    float radius = 0;
    Box Bounds() const;
    bool Contains(Vec2 point) const;
    float Gap(const Outline& other) const;  // the distance between two outlines; 0 or less if they touch
  };
  Repaints<Vec2> center;

  virtual Outline WorldOutline() const = 0;
  bool Contains(Vec2 world) const { return IsThere() && WorldOutline().Contains(world); }
  void OnEnable() override;
  void OnDisable() override;
};

class HitBox : public FlatShape {
 public:
  Repaints<Vec2> size;  // 0: the size of the object's picture
  Box Place() const;    // the box in the object's own coordinates
  Outline WorldOutline() const override;
};
class HitCircle : public FlatShape {
 public:
  Repaints<float> radius = 0.5f;
  Outline WorldOutline() const override;
};
class HitPolygon : public FlatShape {
 public:
  Repaints<std::vector<Vec2>> points;  // may be concave, but must not cross itself
  Outline WorldOutline() const override;
};

// A collider with depth, centred on the object's z. It follows the object's rotation and scale, but its depth
// stays the same.
class DeepBox : public HitShape {
 public:
  Repaints<Vec3> center, size;  // width and height 0: the size of the object's picture; depth 0: one unit
  // True while a finger holds the object. Boxes with depth detect each other only if one of them is held;
  // letting go causes no End.
  Repaints<bool> held;

  Vec3 Size() const;
  std::array<Vec2, 4> WorldCorners() const;
  std::pair<float, float> Depths() const;  // the nearer and the farther z
  bool Contains(Vec2 world) const;
  bool Touches(const DeepBox& other, float slack = 0) const;
  bool PushOut();  // moves the object out of all solid boxes; true if there were any
  void OnEnable() override;
  void OnDisable() override;
};

// Chooses the shapes for a query. By default, objects on layer 2 are left out.
struct ShapeFilter {
  uint32_t layers = ~(1u << 2);
  std::string_view name = {}, ending = {}, tag = {};  // conditions for the object; an empty text allows any
  bool Fits(const HitShape& shape) const;
};

namespace Shapes {
// The shapes at a point of the world, frontmost first. Their order follows the drawing order; a shape without
// a picture counts like a sprite with order number 0.
FlatShape* At(Vec2 world, const ShapeFilter& filter = {});
std::vector<FlatShape*> AllAt(Vec2 world, const ShapeFilter& filter = {});
// Casts a ray and returns the first shape that it hits. A shape that contains the start counts at once.
FlatShape* Along(Vec2 from, Vec2 direction, float length = std::numeric_limits<float>::infinity(),
                 const ShapeFilter& filter = {});
DeepBox* DeepAt(Vec2 world, const ShapeFilter& filter = {});  // the box nearest to the camera

// Whether the point is inside a polygon, which may be concave.
bool IsInside(Vec2 point, std::span<const Vec2> outline);
}  // namespace Shapes

}  // namespace sprout
