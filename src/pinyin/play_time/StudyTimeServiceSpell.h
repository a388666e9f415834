#pragma once
// Limits the play time in pinyin. Time only counts while the child is in pinyin. When the limit is reached,
// the back button is hidden and the rest scene opens.
#include "progress/play_time/PlayTimeLimit.h"

namespace sprout {

class StudyTimeServiceSpell : public DayMarkingPlayTime, public Singleton<StudyTimeServiceSpell> {
 public:
  StudyTimeServiceSpell();

  void BeginPlay() override;
  void PausePlay() override { PausePlay(true); }
  // Stops counting; `isPause` is false when the child leaves pinyin, and the counted time is then not saved.
  void PausePlay(bool isPause);
  bool CheckCanRestScene() const override;
  void ChangeRestTimeSetting();  // starts to count the play time from zero again

  // True while the child is in pinyin; set by SpellMergeManager::SetPlaySpell.
  static inline bool isPlaySpell = false;

 private:
  void UpdateRestSetting() override { ChangeRestTimeSetting(); }
  bool IsCounting() const override;
  // Returns whether the child is playing in pinyin. Always true, because this function is only called while
  // pinyin is open.
  bool IsHere() const override { return true; }
  void HideControls() override;
  void ReturnTo(const std::string& scene) override;
};

}  // namespace sprout
