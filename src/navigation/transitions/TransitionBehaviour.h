#pragma once
// An animated loading screen, which hides the change between two scenes. It belongs to the global user
// interface, so it isn't destroyed with the old scene. These are its steps:
//
//   old scene covered → empty scene "TransitionScene" → next scene loaded and ready → new scene uncovered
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
  void FinishShowTransition() override;  // starts to load the next scene, because the screen is now covered
  void HideTransition() override;
  void Awake() override;
  void Start() override;
  void Update() override { UpdateTransition(); }
  void OnDestroy() override;

 protected:
  virtual void TransitionInit() {}
  virtual void UpdateTransition() {}
  // True if the animator has played the animation of this state to its end.
  bool HasFinished(std::string_view state) const;
  // Loads the next scene after `pause` seconds. It must be called when the loading screen hides the old scene
  // completely.
  void ShowComplete(float pause = 0);
  void HideComplete();
  void FinishHideTransition() { Destroy(object); }
  void Say(std::string_view voice) const;

  Ref<Animator> animator;
  Ref<AudioSource> audioDub;
  enum class Step { Begun, FirstShown, Shown, Hidden };
  // The step that the loading screen has reached; it never returns to an earlier step.
  Step animStep = Step::Begun;
  bool isHiding = false;

 private:
  void ShowBtnBack();
  void BeginLoadScene();
  void LoadSceneComplete() { HideTransition(); }
  Ref<Object> tips;
  Subscription sceneComplete;
};

// The back button that appears on a loading screen if loading takes very long.
class TransitionBack : public Component {
 public:
  void ClickBack();
};

// The back button on the loading screens of the pinyin sub-app. It appears if loading takes very long, and
// opens the home screen of that sub-app.
class TransitionPinYinBack : public Component {
 public:
  void ClickBack();
};

}  // namespace sprout
