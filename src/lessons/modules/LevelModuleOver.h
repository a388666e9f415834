#pragma once
// A short celebration that is shown when the child has completed a module.
#include "engine/core/Frame.h"
#include "engine/motion/Animator.h"
#include "engine/sound/AudioSource.h"

namespace sprout {

class LevelModuleOver : public Component {
 public:
  Action ActionComplete;  // called once, when the animation of the celebration has ended
  void Start() override;
  void Update() override;

 private:
  DESCRIBED;
  Ref<Animator> animator;
  Ref<AudioSource> audioEffects;
  bool isComplete = false;
};

}  // namespace sprout
