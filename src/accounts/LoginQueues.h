#pragma once
// The queues of steps around a login. Screens start them here:
//
//   CheckLogin().Start({.LoginType = LoginType::Guest, .UserInfo = user});
#include <functional>

#include "accounts/AccountRecords.h"

namespace sprout {

// The steps reach into every part of the application, so src/startup/login/ implements them.
class LoginFlow {
 public:
  virtual ~LoginFlow() = default;
  static LoginFlow& Get();                 // throws when none is installed
  static LoginFlow* Use(LoginFlow* flow);  // returns the one before

  virtual void GetReady() = 0;
  // The login scene is about to come, perhaps late and over a lesson: what runs gives way.
  virtual void MakeWay() = 0;
  virtual void Check(CheckLoginData login) = 0;
  virtual void Succeed() = 0;
  virtual void SucceedAlone() = 0;  // while the back end does not answer

  // Logs in with the number of the stored account, through all checks to the home screen. The partner's
  // tablet answers false when too many devices use the account.
  using Answer = std::function<void(bool done)>;
  virtual void LoginAgain(std::string mobile) = 0;
  virtual void PartnerLoginAgain(std::string mobile, Answer answer) = 0;
  virtual void PartnerLogin(std::string mobile, std::string captcha, Answer answer) = 0;
};

// When the login scene opens: consent, permissions, channel, settings.
struct ReadyLogin {
  void Start() const { LoginFlow::Get().GetReady(); }
};

// After every login that succeeded. It is stored only once its checks are over; SuccessLogin follows.
struct CheckLogin {
  void Start(CheckLoginData checkLoginData) const { LoginFlow::Get().Check(std::move(checkLoginData)); }
};

// Brings the learner's data up to date, then opens the home screen; alone it does so with what the device
// has.
struct SuccessLogin {
  void Start() const { LoginFlow::Get().Succeed(); }
  void StartAlone() const { LoginFlow::Get().SucceedAlone(); }
};

}  // namespace sprout
