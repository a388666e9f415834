#pragma once
// A curtain over a change of scenes. Its animation "1" closes it, during "2" the scene is loaded, and "3",
// which the new scene asks for, opens and removes it.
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

// Hears the events of the curtain's clips.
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
