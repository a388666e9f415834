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

// What the app centre does for the login screens; src/startup/ sets it, too.
struct LoginHelp {
  // Logs in with the number of the stored account, through all checks to the home screen. The partner's
  // tablet answers false when too many devices use the account.
  static inline std::function<void(std::string mobile)> loginAgain;
  using Answer = std::function<void(bool done)>;
  static inline std::function<void(std::string mobile, Answer)> partnerLoginAgain;
  static inline std::function<void(std::string mobile, std::string captcha, Answer)> partnerLogin;

  static inline std::function<void()> showWebService;  // the page of the customer service
  static inline std::function<bool()> isPopularize;    // published by a channel that advertises
};

}  // namespace sprout
