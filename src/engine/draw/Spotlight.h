#pragma once
// A dark overlay on the whole view, with a hole around the thing that the child should look at.
#include "engine/draw/Visual.h"

namespace sprout {

class Spotlight : public Visual {
 public:
  Repaints<Vec2> center;  // the hole's centre in the object's own coordinates
  Repaints<Vec2> size;    // the size of the hole; zero: there is no hole, and everything is covered
  // The radius of the hole's rounded corners, at most half the hole's smaller side. The default makes the
  // hole as round as possible.
  Repaints<float> corner = 1e6f;

  Spotlight() { color = Color{0.17f, 0.165f, 0.29f, 0.63f}; }
  void ShowWorld(Box place, float margin = 0);  // puts the hole around a box in the world
  bool IsInHole(Vec2 worldPoint) const;
  void Draw(Painter& painter) override;
};

}  // namespace sprout
