#pragma once
// Hit shapes for touches and trigger contacts. There are flat shapes and boxes with depth; the two kinds
// never collide with each other. There is no gravity and no bouncing: whoever moves an object also decides
// where it stops.
#include <limits>
#include <span>

#include "engine/core/Object.h"

namespace sprout {

class HitShape;

struct Contact {
  // A contact is reported once as Begin, then as Stay in every fixed step, and at last as End.
  enum class When { Begin, Stay, End };
  When when;
  bool passes;  // true if at least one of the two shapes is a trigger; false if both are solid
  HitShape& own;
  HitShape& other;
};

// The interface of components that react when another object touches their own. If one of the two hit shapes
// is destroyed, the contact's end is not reported.
class ContactTarget {
 public:
  virtual ~ContactTarget() = default;
  virtual void OnContact(const Contact& contact) = 0;
};

class HitShape : public Component {
 public:
  Repaints<bool> trigger;  // true for a trigger, which other shapes can pass through

  bool IsThere() const;  // true if the shape is enabled, its object active, and not scaled to nothing
};

// A flat hit shape, defined in the object's own coordinates. The object may be rotated, mirrored and
// stretched.
class FlatShape : public HitShape {
 public:
  struct Outline {
    std::vector<Vec2> points;  // the shape's corners; a circle has only one point, its centre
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
  Repaints<Vec2> size;  // the size of the box; 0: that of the object's picture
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
  // The corners of the polygon, which may be concave but must not cross itself.
  Repaints<std::vector<Vec2>> points;
  Outline WorldOutline() const override;
};

// A hit shape with depth, centred on the object's z. It follows the object's rotation and scale, but its
// depth stays the same.
class DeepBox : public HitShape {
 public:
  // A width and height of 0 stand for the size of the object's picture, a depth of 0 for one world unit.
  Repaints<Vec3> center, size;
  // True while a finger holds the object. Two boxes with depth detect each other only if one of them is held.
  // When it is released, End is not reported.
  Repaints<bool> held;

  Vec3 Size() const;
  std::array<Vec2, 4> WorldCorners() const;
  std::pair<float, float> Depths() const;  // the least and the greatest z of the box
  bool Contains(Vec2 world) const;
  bool Touches(const DeepBox& other, float slack = 0) const;
  // Moves the object out of all solid boxes that it overlaps; returns false if it overlapped none.
  bool PushOut();
  void OnEnable() override;
  void OnDisable() override;
};

// Selects the shapes that a query considers. By default, objects on layer 2 are left out; this layer is for
// objects that touches should ignore.
struct ShapeFilter {
  uint32_t layers = ~(1u << 2);
  // The name of the wanted object, the end of its name, and its tag. An empty text allows any.
  std::string_view name = {}, ending = {}, tag = {};
  bool Fits(const HitShape& shape) const;
};

namespace Shapes {
// Finds the shapes at a point of the world, frontmost first. They have the same order as when drawn; a shape
// without a picture counts like a sprite with order number 0.
FlatShape* At(Vec2 world, const ShapeFilter& filter = {});
std::vector<FlatShape*> AllAt(Vec2 world, const ShapeFilter& filter = {});
// Casts a ray and returns the first shape that it hits. A shape in which the ray starts counts as hit.
FlatShape* Along(Vec2 from, Vec2 direction, float length = std::numeric_limits<float>::infinity(),
                 const ShapeFilter& filter = {});
// Finds the box with depth at a point of the world. If there are several, it is the one nearest to the
// camera.
DeepBox* DeepAt(Vec2 world, const ShapeFilter& filter = {});

// True if the point is inside the polygon, which may be concave.
bool IsInside(Vec2 point, std::span<const Vec2> outline);
}  // namespace Shapes

}  // namespace sprout
