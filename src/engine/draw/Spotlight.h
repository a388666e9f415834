#pragma once
// A dark cover over the whole view with a hole that shows what matters now.
#include "engine/draw/Visual.h"

namespace sprout {

class Spotlight : public Visual {
 public:
  Repaints<Vec2> center;  // of the hole, in the coordinates of its object
  Repaints<Vec2> size;    // none: everything is covered
  Repaints<float> corner =
      1e6f;  // radius of its corners; at most half its smaller side, which makes it round

  Spotlight() { color = Color{0.17f, 0.165f, 0.29f, 0.63f}; }
  void ShowWorld(Box place, float margin = 0);  // puts the hole around a place in the world
  bool IsInHole(Vec2 worldPoint) const;
  void Draw(Painter& painter) override;
};

}  // namespace sprout
