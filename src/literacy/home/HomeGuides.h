#pragma once
// Fingers and prompts that show beginners and their parents the way on the literacy home.
#include "engine/core/Task.h"
#include "engine/skeleton/Armature.h"
#include "engine/sound/AudioSource.h"

namespace sprout {

// After the first learned character: here you find it again, and there are the fish.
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

// Levels are learned in order; parents can change that.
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
