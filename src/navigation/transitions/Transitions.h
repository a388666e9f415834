#pragma once
// The animated loading screens. The template of each of them contains one of these components.
#include "engine/skeleton/Armature.h"
#include "navigation/transitions/TransitionBehaviour.h"

namespace sprout {

// A loading screen that consists only of the animation of its Animator. It also speaks a word and shows the
// child object with the name of that word. For literacy levels, the word depends on the next module,
// otherwise on the template.
class TransitionLesson : public TransitionBehaviour {
 public:
  void TransitionInit() override;
  void UpdateTransition() override;
  void HideTransition() override;

 private:
  std::string_view Voice() const;
};

// A loading screen with a moving card. The card's Animator changes its state when its parameter "animId" is
// set.
class TransitionCard : public TransitionBehaviour {
 public:
  void TransitionInit() override;
  void UpdateTransition() override;
  void HideTransition() override;
};
using TransitionEnglish = TransitionCard;

// A loading screen in which a picture slides over the screen.
class Transition1 : public TransitionBehaviour {
 public:
  void TransitionInit() override;
  void HideTransition() override;
  void TweenOncomplete(std::string param);

 private:
  DESCRIBED;
  Ref<Object> imgTransition;
};

// A loading screen in which two cartoon figures walk in and wait until the game is loaded.
class TransitionGame : public TransitionBehaviour {
 public:
  void TransitionInit() override;
  void HideTransition() override;
  void TweenOncomplete(std::string param);

 private:
  DESCRIBED;
  void Wander(Object* who, Vec2 begin, float seconds) const;
  Ref<Object> zef, qor;
  Vec2 zefBeginPosition, qorBeginPosition;
};

// A loading screen in which a cartoon figure flies in, waits, and flies away. The three animations are named
// "1", "2" and "3".
class TransitionMath : public TransitionBehaviour {
 public:
  void TransitionInit() override;
  void HideTransition() override;

 private:
  DESCRIBED;
  Ref<Armature> armatureAnim;
};

}  // namespace sprout
