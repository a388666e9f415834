#pragma once
// The queues of steps around a login. Screens start them here; the steps reach into every part of the
// application, so src/startup/login/ sets what runs.
//
//   CheckLogin().Start({.LoginType = LoginType::Guest, .UserInfo = user});
#include <functional>

#include "accounts/AccountRecords.h"

namespace sprout {

// When the login scene opens: consent, permissions, channel, settings.
struct ReadyLogin {
  static inline std::function<void()> run;
  void Start() const {
    if (run) run();
  }
};

// After every login that succeeded. It is stored only once its checks are over; SuccessLogin follows.
struct CheckLogin {
  static inline std::function<void(CheckLoginData)> run;
  void Start(CheckLoginData checkLoginData) const {
    if (run) run(std::move(checkLoginData));
  }
};

// Brings the learner's data up to date, then opens the home screen.
struct SuccessLogin {
  static inline std::function<void()> run;
  void Start() const {
    if (run) run();
  }
};

}  // namespace sprout
