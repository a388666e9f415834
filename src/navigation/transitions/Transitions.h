#pragma once
// The different looks of transitions. Each template has one of these components.
#include "engine/skeleton/Armature.h"
#include "navigation/transitions/TransitionBehaviour.h"

namespace sprout {

// A transition that is controlled only by its animator. It speaks a word that depends on the template or, for
// literacy levels, on the next module, and shows the child object of the same name.
class TransitionLesson : public TransitionBehaviour {
 public:
  void TransitionInit() override;
  void UpdateTransition() override;
  void HideTransition() override;

  float pause = 0;  // pause in seconds after the screen is covered

 private:
  std::string_view Voice() const;
};

// A transition with a card, whose animator changes its state when the parameter "animId" is set.
class TransitionCard : public TransitionBehaviour {
 public:
  void TransitionInit() override;
  void UpdateTransition() override;
  void HideTransition() override;
};
using TransitionEnglish = TransitionCard;

// A transition in which a picture slides over the screen.
class Transition1 : public TransitionBehaviour {
 public:
  void TransitionInit() override;
  void HideTransition() override;
  void TweenOncomplete(std::string param);

 private:
  DESCRIBED;
  Ref<Object> imgTransition;
};

// A transition in which two friends walk in and wait until the game is loaded.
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

// A transition in which a figure flies in, waits and flies away, with the animations "1", "2" and "3".
class TransitionMath : public TransitionBehaviour {
 public:
  void TransitionInit() override;
  void HideTransition() override;

 private:
  DESCRIBED;
  Ref<Armature> armatureAnim;
};

}  // namespace sprout
