#pragma once
// Visual, the base class of everything visible, and Mask, which clips what is drawn.
#include <vector>

#include "engine/core/Object.h"
#include "engine/draw/Draw.h"

namespace sprout {

// The base class of everything visible. Drawing order: camera, sorting layer, order number, z (smaller is
// nearer), place in the tree. A canvas is sorted as one item; inside it the same rules hold, except that
// rectangles have no z.
class Visual : public Component {
 public:
  Repaints<Color> color;
  Repaints<int> sortingLayer, order;

  // Paints in the object's own coordinates. Called only when something on the screen has changed.
  virtual void Draw(Painter& painter) = 0;
  // The painted area in the object's own coordinates. If it is empty, the area is unknown, and the component
  // is always painted.
  virtual Box Bounds() const;

  Box WorldBounds() const;
  void SetAlpha(float alpha) { color = color->WithAlpha(alpha); }
};

// A clipping mask. Everything on its object and below it is visible only inside the mask's shape. Masks can
// be nested and rotated.
class Mask : public Component {
 public:
  Repaints<float> corner;  // the radius of the mask's corners, at most half its smaller side

  // The mask's convex outline in the object's own coordinates; by default the object's rectangle.
  virtual void Outline(std::vector<Vec2>& points) const;
  bool Contains(Vec2 worldPoint) const;
};

}  // namespace sprout
