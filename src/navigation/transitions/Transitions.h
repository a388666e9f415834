#pragma once
// The covers by their looks; each template carries one of them.
#include "engine/skeleton/Armature.h"
#include "navigation/transitions/TransitionBehaviour.h"

namespace sprout {

// Led by its animator alone. The voice goes with the template's name or, for literacy levels, with the module
// that comes; a child named like the voice is shown with it.
class TransitionLesson : public TransitionBehaviour {
 public:
  void TransitionInit() override;
  void UpdateTransition() override;
  void HideTransition() override;

  float pause = 0;  // after it was shown

 private:
  std::string_view Voice() const;
};

// The card's animator goes from state to state by the parameter "animId".
class TransitionCard : public TransitionBehaviour {
 public:
  void TransitionInit() override;
  void UpdateTransition() override;
  void HideTransition() override;
};
using TransitionEnglish = TransitionCard;

// A picture slides over the screen.
class Transition1 : public TransitionBehaviour {
 public:
  void TransitionInit() override;
  void HideTransition() override;
  void TweenOncomplete(std::string param);

 private:
  DESCRIBED;
  Ref<Object> imgTransition;
};

// Two friends walk in and wait until the game is there.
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

// A figure flies in, stays and flies away: its animations "1", "2" and "3".
class TransitionMath : public TransitionBehaviour {
 public:
  void TransitionInit() override;
  void HideTransition() override;

 private:
  DESCRIBED;
  Ref<Armature> armatureAnim;
};

}  // namespace sprout
