#pragma once
// A slider: a knob on a track.
#include "engine/core/Event.h"
#include "engine/ui/Control.h"

namespace sprout {

class Slider : public Control, public Arranger {
 public:
  // The slider's value; setting it raises no event, and limits it to min and max without rounding.
  Observed<float> value{this};
  Observed<float> min{this}, max{this, 1};
  Observed<bool> upright{this};
  bool whole = false;  // if true, dragging selects only whole numbers
  Event<float> changed;
  Event<> grabbed, released;  // raised when a finger grabs or releases the knob
  Observed<Ref<Object>> knob, fill;

  Slider() : knob(this), fill(this) {}
  void Set(float to);  // sets the value and raises `changed` if it is a new one
  void SetSilently(float to) { value = to; }
  float Fraction() const;  // the value's place between min and max, from 0 to 1

  void OnPointerDown(const PointerEvent& event) override;
  void OnPointerUp(const PointerEvent& event) override;
  bool TakesDrag(const PointerEvent&) override { return Reacts(); }
  void OnDrag(const PointerEvent& event) override { Follow(event); }
  void FieldsChanged() override;
  void Arrange() override;

 private:
  void Follow(const PointerEvent& event);
  float Travel(float& start) const;  // the length of the path on which the knob's centre can move
  bool isHeld = false;
};

}  // namespace sprout
