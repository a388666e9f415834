#pragma once
// Covers the screen while a scene gives way to the next one. It lies below the global user interface, so it
// survives the change:
//
//   shown → the empty scene "TransitionScene" → the load → the new scene reports that it is complete → gone
//
// Where a template has an Animator on its child "transitionAnim", its states are "1" and "2" while the screen
// is covered and "3" while it is uncovered.
#include "engine/core/Bus.h"
#include "engine/motion/Animator.h"
#include "engine/sound/AudioSource.h"
#include "ui/Transition.h"

namespace sprout {

class TransitionBehaviour : public TransitionScreen {
 public:
  void FinishShowTransition() override;  // starts the present load
  void HideTransition() override;
  void Awake() override;
  void Start() override;
  void OnDestroy() override;

 protected:
  virtual void TransitionInit() {}
  void ShowComplete(float pause = 0);  // the screen is covered; the next scene may come
  void HideComplete();
  void Say(std::string_view voice) const;

  Ref<Animator> animator;
  Ref<AudioSource> audioDub;
  bool isCovering = false, isHiding = false;  // the next scene is on its way; the cover is going

 private:
  void ShowBtnBack();
  Ref<Object> tips;
  Subscription sceneComplete;
};

// The way out of a load that takes very long.
class TransitionBack : public Component {
 public:
  void ClickBack();
};

}  // namespace sprout
