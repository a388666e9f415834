#pragma once
// A slider: a knob on a track.
#include "engine/core/Event.h"
#include "engine/ui/Control.h"

namespace sprout {

class Slider : public Control, public Arranger {
 public:
  Told<float> value{this};  // setting it tells nobody; it stays exactly as it is set, within the limits
  Told<float> min{this}, max{this, 1};
  Told<bool> upright{this};
  bool whole = false;  // fingers choose whole numbers only
  Event<float> changed;
  Event<> grabbed, released;  // by a finger
  Told<Ref<Object>> knob, fill;

  Slider() : knob(this), fill(this) {}
  void Set(float to);  // and reports it when it is new
  void SetSilently(float to) { value = to; }
  float Fraction() const;  // from 0 to 1

  void OnPointerDown(const PointerEvent& event) override;
  void OnPointerUp(const PointerEvent& event) override;
  bool TakesDrag(const PointerEvent&) override { return Reacts(); }
  void OnDrag(const PointerEvent& event) override { Follow(event); }
  void FieldsChanged() override;
  void Arrange() override;

 private:
  void Follow(const PointerEvent& event);
  float Travel(float& start) const;  // of the knob's middle
  bool isHeld = false;
};

}  // namespace sprout
