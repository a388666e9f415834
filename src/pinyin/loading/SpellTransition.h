#pragma once
// A curtain that hides the change between two scenes. Its animation "1" closes the curtain, and the new
// scene is loaded during "2". The new scene then starts "3", which opens the curtain and removes it.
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

// Receives the events of the curtain's animations.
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
