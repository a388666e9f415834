/*
 * Changes parents' settings and writes the values in force back to the preferences.
 */
#include "platform/LearningOptions.h"

namespace sprout {
int LearningOption::Flip() const {
  // 1 - value turns 0 into 1 and 1 into 0.
  if (const int value = Get(); value == 0 || value == 1) key.Set(1 - value);
  else if (ifInvalid) key.Set(*ifInvalid);
  return Get();
}

void LearningOptions::SetCheckInfo() const {
  if (RefusesMobileData.IsOn()) ParentCheck.key.Set(0);
  // Get returns the default for a missing preference, so this stores it.
  for (const LearningOption& option :
       {levelLimit, RefusesMobileData, ParentCheck, timeLimit, passTeaching, language})
    if (option) option.key.Set(option.Get());
  if (storesFreeMode) freeMode.key.Set(freeMode.Get());
}

}  // namespace sprout
