/*
 * Plays a sound when the celebration opens and reports its end when state "1" of the animator has
 * run through once, or in the first update if there is no animator.
 */
#include "lessons/modules/LevelModuleOver.h"

#include "ui/AudioHelper.h"

namespace sprout {

void LevelModuleOver::Start() { AudioHelper::PlayAudio(audioEffects, "Level/module_over_open"); }

void LevelModuleOver::Update() {
  if (isComplete || (animator && (animator->StateName() != "1" || animator->Share() < 1))) return;
  isComplete = true;
  if (ActionComplete) ActionComplete();
}

DESCRIBE(LevelModuleOver, Field(animator), Field(audioEffects));

}  // namespace sprout
