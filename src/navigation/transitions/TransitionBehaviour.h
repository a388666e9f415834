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
  void Update() override { UpdateTransition(); }
  void OnDestroy() override;

 protected:
  virtual void TransitionInit() {}
  virtual void UpdateTransition() {}
  bool HasFinished(std::string_view state) const;  // of the animator
  void ShowComplete(float pause = 0);              // the screen is covered; the next scene may come
  void HideComplete();
  void FinishHideTransition() { Destroy(object); }
  void Say(std::string_view voice) const;

  Ref<Animator> animator;
  Ref<AudioSource> audioDub;
  enum class Step { Begun, FirstShown, Shown, Hidden };
  Step animStep = Step::Begun;  // only grows
  bool isHiding = false;

 private:
  void ShowBtnBack();
  void BeginLoadScene();
  void LoadSceneComplete() { HideTransition(); }
  Ref<Object> tips;
  Subscription sceneComplete;
};

// The way out of a load that takes very long.
class TransitionBack : public Component {
 public:
  void ClickBack();
};

// The same in pinyin, where it leads to the home.
class TransitionPinYinBack : public Component {
 public:
  void ClickBack();
};

}  // namespace sprout
