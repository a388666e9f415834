#pragma once
// The limit on play time in pinyin. Time only counts from entering pinyin until leaving it. When the limit
// is reached, a rest hides pinyin's back button and opens a scene of its own.
#include "progress/play_time/PlayTimeLimit.h"

namespace sprout {

class StudyTimeServiceSpell : public DayMarkingPlayTime, public Singleton<StudyTimeServiceSpell> {
 public:
  StudyTimeServiceSpell();

  void BeginPlay() override;
  void PausePlay() override { PausePlay(true); }
  void PausePlay(bool isPause);  // false when the child leaves pinyin; the total is then not saved
  bool CheckCanRestScene() const override;
  void ChangeRestTimeSetting();  // starts counting the play time from zero

  static inline bool isPlaySpell = false;  // whether pinyin is open; set by SpellMergeManager::SetPlaySpell

 private:
  void UpdateRestSetting() override { ChangeRestTimeSetting(); }
  bool IsCounting() const override;
  // only called by pinyin's own user interface, so the child is in pinyin
  bool IsHere() const override { return true; }
  void HideControls() override;
  void ReturnTo(const std::string& scene) override;
};

}  // namespace sprout
