#pragma once
// A picture that fills its rectangle.
#include "engine/draw/Visual.h"
#include "engine/ui/Pointer.h"

namespace sprout {

class Image : public Visual, public TouchSurface {
 public:
  Repaints<Asset<Picture>> picture;  // none: a plain rectangle in its colour
  Repaints<float> radius;            // of the plain rectangle's corners
  Repaints<float> fill = 1;          // how much of it shows, from 0 to 1
  Repaints<FillShape> fillShape = FillShape::Horizontal;
  Repaints<int> fillOrigin;  // see Filling
  Repaints<bool> clockwise = true;
  // A picture with a rim keeps it while the rest stretches.
  Repaints<bool> sliced = true;
  Repaints<bool> keepsProportions = false;
  bool catchesTouches = false;  // else only when a component on the object wants them

  void SetPicture(Asset<Picture> to) { picture = std::move(to); }
  bool Shows(const Asset<Picture>& other) const { return picture.get().get() == other.get(); }
  void SetFill(float to) { fill = std::clamp(to, 0.f, 1.f); }
  void UseNaturalSize();  // that of the picture, in design pixels

  Box DrawnBox() const;  // in own coordinates
  void Draw(Painter& painter) override;
  bool CatchesTouches() const override { return catchesTouches; }
};

}  // namespace sprout
