/*
 * Draws on the colouring painter's canvas at the finger's position in each frame between `start`
 * and `end`. `Baking` hands `tweenCallbck` an action that saves the canvas in `temp_texture`.
 */
#include "writing/characters/BakingMaterial.h"

#include "writing/characters/FingerGesture.h"
#include "writing/characters/PaintController.h"
#include "writing/painter/InkPainter.h"

namespace sprout {

DESCRIBE(BakingMaterial, Field(start), Field(end), Method(Baking), Method(UpdateTexture),
         Method(ResetStatus));

void BakingMaterial::Start() {
  // Both are looked up only once, so they must be in the scene by now.
  if (auto* colouring = FindFirst<PaintController>()) controller = colouring->painter;
  if (auto* gesture = FindFirst<FingerGesture>()) trace = gesture->finger;
}

void BakingMaterial::Update() {
  if (start && !end) controller->DrawAt(trace->Position());
}

void BakingMaterial::Baking() {
  if (tweenCallbck) tweenCallbck(this, [self = Ref(this)] { self->UpdateTexture(); });
}

void BakingMaterial::UpdateTexture() { temp_texture = controller->renderTexture->Save(); }

}  // namespace sprout
