#pragma once
// Opacity and input of everything below an object, at once.
#include "engine/core/Object.h"

namespace sprout {

class CanvasGroup : public Component {
 public:
  Told<float> alpha{this, 1};  // an invisible tree takes no touches either
  bool interactable = true;    // else controls below ignore touches, but still cover what is behind them
  bool catchesTouches = true;  // else touches go through to what is behind

  void SetAlpha(float to) { alpha = to; }
  void SetInteractable(bool on) { interactable = on; }

  void OnEnable() override { FieldsChanged(); }
  void OnDisable() override;
  void FieldsChanged() override;

  static bool Reacts(const Object& object);  // whether all groups above let it
  static bool TakesTouches(const Object& object);
};

}  // namespace sprout
