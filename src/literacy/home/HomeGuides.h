#pragma once
// Tutorials on the literacy home screen, for new users and their parents. They use pointing fingers and
// spoken hints.
#include "engine/core/Task.h"
#include "engine/skeleton/Armature.h"
#include "engine/sound/AudioSource.h"

namespace sprout {

// The tutorial after the child has learned its first character. It points at the learner's profile picture,
// behind which the learned characters are listed, and then at the fish tank.
class MainFirstWordOver : public Component {
 public:
  void FixedCanvas();
  static Task PlayFingerAnimator(Ref<MainFirstWordOver> self);
  void Awake() override;
  void OnEnable() override;
  void Start() override;

 private:
  DESCRIBED;
  void Begin();
  Ref<AudioSource> audioDub;
  Ref<Object> learnedToday, userHead, fishTankObj;
  Ref<Armature> GuideFinger;
};

// Explains that the levels must be learned in their order, and that parents can change this in the settings.
class MainGuideOneBack : public Component {
 public:
  Action closeAction;
  void CloseObj();
  void GoSetting() {}
  void Start() override;
  void Update() override;

 private:
  DESCRIBED;
  Ref<AudioSource> audioDub;
  Ref<Object> promptBox, btnGoSetting;
};

}  // namespace sprout
