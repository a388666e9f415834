#pragma once
// A picture that fills the object's rectangle.
#include "engine/draw/Visual.h"
#include "engine/ui/Pointer.h"

namespace sprout {

class Image : public Visual, public TouchSurface {
 public:
  Repaints<Asset<Picture>> picture;  // the picture; none: a rectangle in the component's colour
  Repaints<float> radius;            // the radius of the rectangle's corners, if there is no picture
  Repaints<float> fill = 1;          // the visible share of the picture, from 0 to 1
  Repaints<FillShape> fillShape = FillShape::Horizontal;
  // The side or corner where the filling starts; Painter.h explains the numbers in `Filling`.
  Repaints<int> fillOrigin;
  Repaints<bool> clockwise = true;
  // Stretches a picture with borders as a nine-slice: the borders keep their size.
  Repaints<bool> sliced = true;
  Repaints<bool> keepsProportions = false;
  // If false, the image receives touches only if a component on the same object handles them.
  bool catchesTouches = false;

  void SetPicture(Asset<Picture> to) { picture = std::move(to); }
  bool Shows(const Asset<Picture>& other) const { return picture.get().get() == other.get(); }
  void SetFill(float to) { fill = std::clamp(to, 0.f, 1.f); }
  void UseNaturalSize();  // gives the object the size of its picture in design pixels

  Box DrawnBox() const;  // the area in which the image is drawn, in the object's own coordinates
  void Draw(Painter& painter) override;
  bool CatchesTouches() const override { return catchesTouches; }
};

}  // namespace sprout
