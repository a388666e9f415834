#pragma once
// The screen at the end of a literacy level. It praises the child, gives coins, saves the progress, and then
// returns to the map by itself.
#include "engine/skeleton/Armature.h"
#include "engine/sound/AudioSource.h"

namespace sprout {

class LevelOverBehaviour : public Component {
 public:
  void ClickReturn();
  void ShowReturnButton();
  void ShowGold() {}

  void Awake() override;
  void Start() override;

 private:
  DESCRIBED;
  void CountFirstCompletion();
  void Celebrate();
  void AutoGoBack() { ClickReturn(); }

  Ref<AudioSource> audioEffects, audioDub;
  Ref<Object> btnGoBack, objScale;
  Ref<Armature> armatureGold, armatureGoBack;
  int newStar = 0, levelId = 0;
  bool playDubComplete = false, isShowButton = false, isReturning = false;
};

}  // namespace sprout
