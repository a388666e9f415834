#pragma once
// The interface of play clocks, which count how long a child plays. The global user interface calls it when
// playing begins and pauses, and once a second to check whether it is time for a rest.
#include "platform/SubAppBehaviour.h"

namespace sprout {

class PlayTime {
 public:
  virtual ~PlayTime() = default;
  virtual void BeginPlay() {}
  virtual void PausePlay() {}
  virtual void CheckPlayTime() {}
  virtual void ResetPlayTime() {}  // ends a rest and starts counting again
  // Clears the number of levels learned today, so that the daily limit starts again.
  virtual void ForgetDay() {}
};

inline PlayTime& PlayTimeOf(AppType app) {
  static PlayTime none;
  PlayTime* clock = BehaviourOf(app).PlayClock();
  return clock ? *clock : none;
}

// Measures how long a new user stays, for advertisers. src/sharing sets it in its Install().
inline PlayTime* promotionTime = nullptr;

}  // namespace sprout
