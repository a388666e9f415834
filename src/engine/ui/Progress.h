#pragma once
// Progress indicators, from 0 to 1.
#include "engine/draw/Visual.h"

namespace sprout {

// Stretches a child over its object; that one keeps the shape of its ends.
class ProgressBar : public Component, public Arranger {
 public:
  Told<float> value{this};
  Told<Ref<Object>> fill;
  Told<float> margin{this};  // between the object's edge and a full bar

  ProgressBar() : fill(this) {}
  void Set(float to) { value = to; }
  void FieldsChanged() override;
  void Arrange() override;
};

// A ring that closes clockwise from the top.
class ProgressRing : public Visual {
 public:
  Repaints<float> value;
  Repaints<float> thickness = 12;
  Repaints<Color> track = Color{0, 0, 0, 0.1f};
  Repaints<bool> full;  // a pie instead of a ring
  void Set(float to) { value = to; }
  void Draw(Painter& painter) override;
};

}  // namespace sprout
