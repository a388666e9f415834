#pragma once
// Sets the opacity and the interactivity of everything below an object.
#include "engine/core/Object.h"

namespace sprout {

class CanvasGroup : public Component {
 public:
  // The opacity of everything below the object; at 0 nothing there can be touched.
  Observed<float> alpha{this, 1};
  // If false, controls below the object don't react, but still block touches to things behind them.
  bool interactable = true;
  bool catchesTouches = true;  // if false, touches pass through to objects behind the group

  void SetAlpha(float to) { alpha = to; }
  void SetInteractable(bool on) { interactable = on; }

  void OnEnable() override { FieldsChanged(); }
  void OnDisable() override;
  void FieldsChanged() override;

  static bool Reacts(const Object& object);  // false if a group above the object is not interactable
  static bool TakesTouches(const Object& object);
};

}  // namespace sprout
