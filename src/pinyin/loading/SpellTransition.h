#pragma once
// A loading screen in the form of a curtain. Its animation "1" closes the curtain, and during its animation
// "2" the new scene is loaded. The new scene then starts the animation "3", which opens the curtain; after
// that the curtain is removed.
#include <string>

#include "engine/motion/Animator.h"

namespace sprout {

class SpellAnimator;

class SpellTransition : public Component {
 public:
  void PlayAnimation(std::string name);
  void LoadTransitionScene();
  void DestroyTransition();

  std::string transitionSceneName;

 private:
  DESCRIBED;
  Ref<SpellAnimator> spellAnimator;
};

// Plays the animations of the curtain, and reacts when they start or end.
class SpellAnimator : public Component {
 public:
  void Play(std::string name);
  void OnStartEvent(std::string name);
  void OnEndEvent(std::string name);

 private:
  DESCRIBED;
  Ref<SpellTransition> spellTransition;
  Ref<Animator> animator;
};

}  // namespace sprout
