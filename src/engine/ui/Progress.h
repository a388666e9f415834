#pragma once
// Progress indicators; their value runs from 0 to 1.
#include "engine/draw/Visual.h"

namespace sprout {

// A progress bar: resizes a child within its object. The child's rounded ends keep their shape.
class ProgressBar : public Component, public Arranger {
 public:
  Observed<float> value{this};
  Observed<Ref<Object>> fill;
  Observed<float> margin{this};  // the distance between the object's edge and a full bar

  ProgressBar() : fill(this) {}
  void Set(float to) { value = to; }
  void FieldsChanged() override;
  void Arrange() override;
};

// A progress ring that fills clockwise from the top.
class ProgressRing : public Visual {
 public:
  Repaints<float> value;
  Repaints<float> thickness = 12;
  Repaints<Color> track = Color{0, 0, 0, 0.1f};
  Repaints<bool> full;  // if true, a filled sector is drawn instead of a ring
  void Set(float to) { value = to; }
  void Draw(Painter& painter) override;
};

}  // namespace sprout
