#pragma once
// Who counts how long a child plays. Each application's service registers itself here; the global user
// interface tells it when the child begins and pauses, and asks it once a second whether it is time to rest.
#include <functional>
#include <map>

#include "platform/SubApp.h"

namespace sprout {

struct PlayTime {
  using Call = std::function<void()>;
  Call BeginPlay = [] {}, PausePlay = [] {}, CheckPlayTime = [] {};
  Call ResetPlayTime = [] {};  // ends a rest
};

// Filled before the first scene: playTimes[AppType::Math] = {…}.
inline std::map<AppType, PlayTime> playTimes;
// Tells partners how long a new user has stayed; the second one does so in the English edition.
inline PlayTime promotionTime, promotionTimeAbc;

}  // namespace sprout
