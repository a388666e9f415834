#pragma once
// Three series of steps: ReadyLogin runs before a login, CheckLogin checks it, and SuccessLogin follows it.
// Screens start them like this:
//
//   CheckLogin().Start({.LoginType = LoginType::Guest, .UserInfo = user});
#include <functional>

#include "accounts/AccountRecords.h"

namespace sprout {

// What happens before, during and after a login. src/startup/login/ implements this interface, because the
// steps need every part of the application.
class LoginFlow {
 public:
  virtual ~LoginFlow() = default;
  static LoginFlow& Get();                 // throws an exception if there is no implementation yet
  static LoginFlow* Use(LoginFlow* flow);  // sets the implementation and returns the previous one

  virtual void GetReady() = 0;
  // Stops everything that is running, such as a lesson or a loading screen, before the login screen opens.
  virtual void StopActivities() = 0;
  virtual void Check(CheckLoginData login) = 0;
  // Updates the data of a known learner and opens the app centre, after a few seconds also without the
  // server.
  virtual void Succeed() = 0;
  // Like Succeed, but opens the app centre without asking the back end, which doesn't answer.
  virtual void SucceedOffline() = 0;

  // `LoginAgain` and `PartnerLoginAgain` log in once more with the phone number of the stored account, run
  // all checks and open the app centre. `PartnerLoginAgain` calls `answer` with false if too many devices use
  // the account.
  using Answer = std::function<void(bool done)>;
  virtual void LoginAgain(std::string mobile) = 0;
  virtual void PartnerLoginAgain(std::string mobile, Answer answer) = 0;
  virtual void PartnerLogin(std::string mobile, std::string captcha, Answer answer) = 0;
};

// Runs when the login screen opens: asks for consent and permissions, adapts to the app store from which the
// application came, and fetches settings.
struct ReadyLogin {
  void Start() const { LoginFlow::Get().GetReady(); }
};

// Checks a login that the back end has accepted. When all checks have passed, stores the account and starts
// SuccessLogin.
struct CheckLogin {
  void Start(CheckLoginData checkLoginData) const { LoginFlow::Get().Check(std::move(checkLoginData)); }
};

// Updates the learner's data from the back ends and then opens the app centre. `StartOffline` opens it at
// once, with the data that the device has.
struct SuccessLogin {
  void Start() const { LoginFlow::Get().Succeed(); }
  void StartOffline() const { LoginFlow::Get().SucceedOffline(); }
};

}  // namespace sprout
