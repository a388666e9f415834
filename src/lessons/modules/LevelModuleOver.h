#pragma once
// The short celebration when a module of a level is done.
#include "engine/core/Frame.h"
#include "engine/motion/Animator.h"
#include "engine/sound/AudioSource.h"

namespace sprout {

class LevelModuleOver : public Component {
 public:
  Action ActionComplete;  // once, at the end of the animation "1"
  void Start() override;
  void Update() override;

 private:
  DESCRIBED;
  Ref<Animator> animator;
  Ref<AudioSource> audioEffects;
  bool isComplete = false;
};

}  // namespace sprout
