#pragma once
// Sets the opacity and the interactivity of everything below an object.
#include "engine/core/Object.h"

namespace sprout {

class CanvasGroup : public Component {
 public:
  Told<float> alpha{this, 1};  // at 0 nothing below the object can be touched
  // If false, controls below the object don't react, but still block touches to things behind them.
  bool interactable = true;
  bool catchesTouches = true;  // if false, touches pass through to things behind

  void SetAlpha(float to) { alpha = to; }
  void SetInteractable(bool on) { interactable = on; }

  void OnEnable() override { FieldsChanged(); }
  void OnDisable() override;
  void FieldsChanged() override;

  static bool Reacts(const Object& object);  // true if all groups above the object are interactable
  static bool TakesTouches(const Object& object);
};

}  // namespace sprout
