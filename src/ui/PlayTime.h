#pragma once
// The interface of play clocks, which measure how long a child plays. The global user interface tells the
// clock when playing begins and pauses. Once a second, it lets the clock check whether the child needs a
// break.
#include "platform/SubAppBehaviour.h"

namespace sprout {

class PlayTime {
 public:
  virtual ~PlayTime() = default;
  virtual void BeginPlay() {}
  virtual void PausePlay() {}
  virtual void CheckPlayTime() {}
  virtual void ResetPlayTime() {}  // ends the child's break and starts measuring the play time again
  // Resets the number of levels learned today, so that the child can use the full daily limit again.
  virtual void ForgetDay() {}
};

inline PlayTime& PlayTimeOf(AppType app) {
  static PlayTime none;
  PlayTime* clock = BehaviourOf(app).PlayClock();
  return clock ? *clock : none;
}

// Measures how long a new user plays. The result is reported to the advertiser through which the family found
// the application. src/sharing sets this pointer.
inline PlayTime* promotionTime = nullptr;

}  // namespace sprout
