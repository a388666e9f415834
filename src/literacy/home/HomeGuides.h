#pragma once
// Guides on the literacy home: pointing fingers and prompts for beginners and their parents.
#include "engine/core/Task.h"
#include "engine/skeleton/Armature.h"
#include "engine/sound/AudioSource.h"

namespace sprout {

// After the first learned character, points at the learner's picture, where learned characters are listed,
// and then at the fish tank.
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

// Explains that levels are learned in order, and that parents can change this in the settings.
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
