#pragma once
// A clock that counts how long a child plays. The global user interface tells it when the child begins and
// pauses, and asks it once a second whether it is time to rest.
#include "platform/SubAppBehaviour.h"

namespace sprout {

class PlayTime {
 public:
  virtual ~PlayTime() = default;
  virtual void BeginPlay() {}
  virtual void PausePlay() {}
  virtual void CheckPlayTime() {}
  virtual void ResetPlayTime() {}  // ends a rest
  virtual void ForgetDay() {}      // the learner may do as many levels as if it had done none today
};

inline PlayTime& PlayTimeOf(AppType app) {
  static PlayTime none;
  PlayTime* clock = BehaviourOf(app).PlayClock();
  return clock ? *clock : none;
}

// Tells advertisers how long a new user has stayed; src/sharing hands it over in its Install().
inline PlayTime* promotionTime = nullptr;

}  // namespace sprout
