#pragma once
// The base class of all renderers, and clipping masks.
#include <vector>

#include "engine/core/Object.h"
#include "engine/draw/Draw.h"

namespace sprout {

// The drawing order is: camera, sorting layer, order number, z (the smaller the nearer), place in the tree. A
// canvas takes part in it as one thing; everything on it is ordered in the same way among itself, only that
// its rectangles have no z.
class Visual : public Component {
 public:
  Repaints<Color> color;
  Repaints<int> sortingLayer, order;

  // Paints in the coordinates of its object. Called only when something on the screen has changed.
  virtual void Draw(Painter& painter) = 0;
  // The painted extent, in the same coordinates. A visual whose box is empty (unknown) is always painted.
  virtual Box Bounds() const;

  Box WorldBounds() const;
  void SetAlpha(float alpha) { color = color->WithAlpha(alpha); }
};

// Whatever lies below its object, and on the object itself, is seen only inside the mask's shape. Masks can
// be nested and turned.
class Mask : public Component {
 public:
  Repaints<float> corner;  // radius of the corners, at most half the smaller side

  // A convex outline in the coordinates of its object: by default its rectangle.
  virtual void Outline(std::vector<Vec2>& points) const;
  bool Contains(Vec2 worldPoint) const;
};

}  // namespace sprout
