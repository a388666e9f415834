/*
 * OnEnable notes the object's scale, Update runs the animation towards it, and OnDisable restores
 * it if the animation is cut short; otherwise the next OnEnable would take a half-grown scale for
 * the final one.
 */
#include "ui/PopIn.h"

namespace sprout {

void PopIn::OnEnable() {
  rest = object->LocalScale();
  passed = 0;
  Show(0);
}

void PopIn::Update() {
  if (passed < 0) return;
  passed += Time::RealDelta();
  if (passed < seconds) return Show(passed / seconds);
  Show(1);
  passed = -1;
}

void PopIn::OnDisable() {
  if (passed >= 0) Show(1);
  passed = -1;
}

void PopIn::Show(float share) {
  object->SetLocalScale(share < 1 ? rest * Lerp(from, 1, Eased(ease, share)) : rest);
  // The object is opaque after half the duration: a share of 0.25 gives an alpha of 0.5.
  object->groupAlpha = std::min(1.f, share * 2);
}

DESCRIBE(PopIn, Field(seconds), Field(from), Field(ease));

}  // namespace sprout
