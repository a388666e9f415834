#pragma once
// Limits the play time in the pinyin sub-app; time outside it doesn't count. When the limit is reached, the
// back button is hidden and the scene for the break opens.
#include "progress/play_time/PlayTimeLimit.h"

namespace sprout {

class StudyTimeServiceSpell : public DayMarkingPlayTime, public Singleton<StudyTimeServiceSpell> {
 public:
  StudyTimeServiceSpell();

  void BeginPlay() override;
  void PausePlay() override { PausePlay(true); }
  // Stops counting; `isPause` is false when the child leaves the pinyin sub-app, and the counted time is then
  // not saved.
  void PausePlay(bool isPause);
  bool CheckCanRestScene() const override;
  void ChangeRestTimeSetting();  // starts to count the play time from zero again

  // True while the child is in the pinyin sub-app; set by SpellMergeManager::SetPlaySpell.
  static inline bool isPlaySpell = false;

 private:
  void UpdateRestSetting() override { ChangeRestTimeSetting(); }
  bool IsCounting() const override;
  // Returns whether the child is playing in the pinyin sub-app. Always true, because this function is only
  // called while the sub-app is open.
  bool IsHere() const override { return true; }
  void HideControls() override;
  void ReturnTo(const std::string& scene) override;
};

}  // namespace sprout
