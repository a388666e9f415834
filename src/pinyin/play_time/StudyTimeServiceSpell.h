#pragma once
// The play time of pinyin. It counts only between entering and leaving that sub-app, and a rest uses pinyin's
// own back button and scenes.
#include "progress/play_time/PlayTimeLimit.h"

namespace sprout {

class StudyTimeServiceSpell : public DayMarkingPlayTime, public Singleton<StudyTimeServiceSpell> {
 public:
  StudyTimeServiceSpell();

  void BeginPlay() override;
  void PausePlay() override { PausePlay(true); }
  void PausePlay(bool isPause);  // false: the child leaves pinyin, and the total is not stored
  bool CheckCanRestScene() const override;
  void ChangeRestTimeSetting();  // the time counts anew

  static inline bool isPlaySpell = false;  // kept by SpellMergeManager::SetPlaySpell

 private:
  void UpdateRestSetting() override { ChangeRestTimeSetting(); }
  bool IsCounting() const override;
  bool IsHere() const override { return true; }  // only pinyin's own user interface asks
  void HideControls() override;
  void ReturnTo(const std::string& scene) override;
};

}  // namespace sprout
