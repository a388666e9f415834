#pragma once
// A picture that fills its rectangle.
#include "engine/draw/Visual.h"
#include "engine/ui/Pointer.h"

namespace sprout {

class Image : public Visual, public TouchSurface {
 public:
  Seen<Asset<Picture>> picture;  // none: a plain rectangle in its colour
  Seen<float> radius;            // of the plain rectangle's corners
  Seen<float> fill = 1;          // how much of it shows, from 0 to 1
  Seen<FillShape> fillShape = FillShape::Horizontal;
  Seen<int> fillOrigin;  // see Filling
  Seen<bool> clockwise = true;
  // A picture with a rim keeps it while the rest stretches.
  Seen<bool> sliced = true;
  Seen<bool> keepsProportions = false;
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
