#pragma once
// The queues of steps that run before, during and after a login. Screens start them like this:
//
//   CheckLogin().Start({.LoginType = LoginType::Guest, .UserInfo = user});
#include <functional>

#include "accounts/AccountRecords.h"

namespace sprout {

// The interface behind the login queues. src/startup/login/ implements it, because the steps need every part
// of the application.
class LoginFlow {
 public:
  virtual ~LoginFlow() = default;
  static LoginFlow& Get();                 // throws if no implementation is installed
  static LoginFlow* Use(LoginFlow* flow);  // installs an implementation and returns the previous one

  virtual void GetReady() = 0;
  // Stops whatever runs, such as a lesson or a loading screen, because the login scene is about to open.
  virtual void MakeWay() = 0;
  virtual void Check(CheckLoginData login) = 0;
  virtual void Succeed() = 0;
  virtual void SucceedAlone() = 0;  // like Succeed, but without the back end, because it doesn't answer

  // Both functions log in again with the phone number of the stored account, run all checks and open the home
  // screen. `PartnerLoginAgain` answers false if too many devices use the account.
  using Answer = std::function<void(bool done)>;
  virtual void LoginAgain(std::string mobile) = 0;
  virtual void PartnerLoginAgain(std::string mobile, Answer answer) = 0;
  virtual void PartnerLogin(std::string mobile, std::string captcha, Answer answer) = 0;
};

// Runs when the login scene opens: asks for consent and permissions, adapts to the channel and fetches
// settings.
struct ReadyLogin {
  void Start() const { LoginFlow::Get().GetReady(); }
};

// Runs the checks after a login that the back end accepted, and stores the account once all have passed.
// SuccessLogin follows.
struct CheckLogin {
  void Start(CheckLoginData checkLoginData) const { LoginFlow::Get().Check(std::move(checkLoginData)); }
};

// Updates the learner's data from the back ends, then opens the home screen. `StartAlone` opens it with the
// data on the device.
struct SuccessLogin {
  void Start() const { LoginFlow::Get().Succeed(); }
  void StartAlone() const { LoginFlow::Get().SucceedAlone(); }
};

}  // namespace sprout
