#pragma once
// A transition, which covers the screen while the scene changes. It is a child of the global user interface,
// so it persists through the change:
//
//   shown → the empty scene "TransitionScene" → the load → the new scene reports that it is complete → gone
//
// If the template's child "transitionAnim" has an Animator, its states "1" and "2" cover the screen and "3"
// uncovers it.
#include "engine/core/Bus.h"
#include "engine/motion/Animator.h"
#include "engine/sound/AudioSource.h"
#include "ui/Transition.h"

namespace sprout {

class TransitionBehaviour : public TransitionScreen {
 public:
  void FinishShowTransition() override;  // starts the current load
  void HideTransition() override;
  void Awake() override;
  void Start() override;
  void Update() override { UpdateTransition(); }
  void OnDestroy() override;

 protected:
  virtual void TransitionInit() {}
  virtual void UpdateTransition() {}
  bool HasFinished(std::string_view state) const;  // whether the animator has reached the end of this state
  // called when the screen is covered; opens the next scene after `pause` seconds
  void ShowComplete(float pause = 0);
  void HideComplete();
  void FinishHideTransition() { Destroy(object); }
  void Say(std::string_view voice) const;

  Ref<Animator> animator;
  Ref<AudioSource> audioDub;
  enum class Step { Begun, FirstShown, Shown, Hidden };
  Step animStep = Step::Begun;  // the current step; it never goes back to an earlier one
  bool isHiding = false;

 private:
  void ShowBtnBack();
  void BeginLoadScene();
  void LoadSceneComplete() { HideTransition(); }
  Ref<Object> tips;
  Subscription sceneComplete;
};

// The back button that appears when a load takes very long.
class TransitionBack : public Component {
 public:
  void ClickBack();
};

// Pinyin's back button for long loading; it returns to pinyin's home screen.
class TransitionPinYinBack : public Component {
 public:
  void ClickBack();
};

}  // namespace sprout
