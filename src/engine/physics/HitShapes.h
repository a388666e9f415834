#pragma once
// Colliders, for touches and trigger contacts. There are two kinds, which never meet: flat ones,
// and boxes with depth, of which the nearest is hit. Nothing falls or bounces; whoever moves an object also
// says where it stops.
#include <limits>
#include <span>

#include "engine/core/Object.h"

namespace sprout {

class HitShape;

struct Contact {
  enum class When { Begin, Stay, End };  // Stay comes in every fixed step after the one of Begin
  When when;
  bool passes;  // one of the two is a trigger; else they are solid and bump into each other
  HitShape& own;
  HitShape& other;
};

// For components that want to know what touches their object. Destroyed shapes leave without a word.
class ContactTarget {
 public:
  virtual ~ContactTarget() = default;
  virtual void OnContact(const Contact& contact) = 0;
};

class HitShape : public Component {
 public:
  Repaints<bool> trigger;  // others pass through it

  bool IsThere() const;  // running, and not flattened to nothing
};

// In the coordinates of its object, which may be turned, mirrored and stretched.
class FlatShape : public HitShape {
 public:
  struct Outline {
    std::vector<Vec2> points;  // one point for a circle
    float radius = 0;
    Box Bounds() const;
    bool Contains(Vec2 point) const;
    float Gap(const Outline& other) const;  // 0 or less when they touch
  };
  Repaints<Vec2> center;

  virtual Outline WorldOutline() const = 0;
  bool Contains(Vec2 world) const { return IsThere() && WorldOutline().Contains(world); }
  void OnEnable() override;
  void OnDisable() override;
};

class HitBox : public FlatShape {
 public:
  Repaints<Vec2> size;  // 0: as large as what its object shows
  Box Place() const;    // in its object's coordinates
  Outline WorldOutline() const override;
};
class HitCircle : public FlatShape {
 public:
  Repaints<float> radius = 0.5f;
  Outline WorldOutline() const override;
};
class HitPolygon : public FlatShape {
 public:
  Repaints<std::vector<Vec2>> points;  // may have dents, but not cross itself
  Outline WorldOutline() const override;
};

// A box with depth, around its object's z. It turns and stretches with its object, except for the depth.
class DeepBox : public HitShape {
 public:
  Repaints<Vec3> center, size;  // width and height 0: as large as what its object shows; depth 0: one unit
  // Deep boxes notice each other only while one of them is held. Letting go ends that without a word.
  Repaints<bool> held;

  Vec3 Size() const;
  std::array<Vec2, 4> WorldCorners() const;
  std::pair<float, float> Depths() const;  // the nearer one first
  bool Contains(Vec2 world) const;
  bool Touches(const DeepBox& other, float slack = 0) const;
  bool PushOut();  // moves its object out of all solid ones; true when there were any
  void OnEnable() override;
  void OnDisable() override;
};

// Which shapes a question is about. Objects on layer 2 are left out unless asked for.
struct ShapeFilter {
  uint32_t layers = ~(1u << 2);
  std::string_view name = {}, ending = {}, tag = {};  // of the object; empty: any
  bool Fits(const HitShape& shape) const;
};

namespace Shapes {
// At a point of the world; the frontmost one comes first. A shape is where its object is drawn, and one
// without a picture where such a one with plain numbers would be.
FlatShape* At(Vec2 world, const ShapeFilter& filter = {});
std::vector<FlatShape*> AllAt(Vec2 world, const ShapeFilter& filter = {});
// The first one on the way, at once when it begins inside.
FlatShape* Along(Vec2 from, Vec2 direction, float length = std::numeric_limits<float>::infinity(),
                 const ShapeFilter& filter = {});
DeepBox* DeepAt(Vec2 world, const ShapeFilter& filter = {});  // the nearest to the camera

bool IsInside(Vec2 point, std::span<const Vec2> outline);  // of a polygon, with dents or not
}  // namespace Shapes

}  // namespace sprout
