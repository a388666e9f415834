#pragma once
// A short celebration at the end of a module.
#include "engine/core/Frame.h"
#include "engine/motion/Animator.h"
#include "engine/sound/AudioSource.h"

namespace sprout {

class LevelModuleOver : public Component {
 public:
  Action ActionComplete;  // runs once, when the animation "1" has ended
  void Start() override;
  void Update() override;

 private:
  DESCRIBED;
  Ref<Animator> animator;
  Ref<AudioSource> audioEffects;
  bool isComplete = false;
};

}  // namespace sprout
