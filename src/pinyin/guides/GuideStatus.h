#pragma once
// Stores which tutorial of the pinyin home screen is due and which were shown. When the child earns a trophy,
// the next tutorial becomes due.
#include "platform/PreferenceKeys.h"

namespace sprout {

enum class GuideStatus {
  Ready_Welcome,
  Finish_Welcome,
  Ready_Share,
  Finish_Share,
  Ready_Module,
  Finish_Module,
  Ready_Spell = 8,
  Finish_Spell
};

inline GuideStatus StoredGuideStatus() {
  return static_cast<GuideStatus>(AppConstSpell::UserDefault_GuideStatus.Get());
}
inline void StoreGuideStatus(GuideStatus status) {
  AppConstSpell::UserDefault_GuideStatus.Set(static_cast<int>(status));
}
// Returns whether the pinyin home screen has to show a tutorial because a lesson was finished.
inline bool IsLessonGuideDue() {
  return StoredGuideStatus() == GuideStatus::Ready_Module || StoredGuideStatus() == GuideStatus::Ready_Spell;
}

}  // namespace sprout
