#pragma once
// Which guide of the pinyin home is due or done. Earning a cup makes the next one due; the home marks it as
// done when it starts.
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
inline bool IsLessonGuideDue() {  // a guide that follows a finished lesson is due
  return StoredGuideStatus() == GuideStatus::Ready_Module || StoredGuideStatus() == GuideStatus::Ready_Spell;
}

}  // namespace sprout
