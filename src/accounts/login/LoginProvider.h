#pragma once
// A button for a third-party login. The device runs the login and sends the answer to the object with the
// provider's name, so the button's object must have that name: "LoginQQ", "LoginWeixin", "LoginXiaomi",
// "LoginApple", "LoginOneClick", "LoginCorbalent" or "LoginFenwistor". A table in LoginProvider.cpp holds the
// differences.
#include "accounts/AccountClient.h"
#include "engine/core/Object.h"

namespace sprout {

class LoginProvider : public Component {
 public:
  std::string provider;
  void ClickLogin();
  void onClickApple() { ClickLogin(); }  // does nothing: no device offers this login to a button
  void Start() override;

  // The device calls these with the result of the login.
  void LoginSuccess(std::string data);
  void LoginFail(std::string message);
  void ReleaseLogin() {}  // the login was cancelled
  void LoginXiaomiCallBack(std::string data) { LoginSuccess(std::move(data)); }
  void LoginXiaomiFail(std::string message) { LoginFail(std::move(message)); }
  void LoginCorbalentCallBack(std::string data) { LoginSuccess(std::move(data)); }
  void LoginCorbalentFail(std::string message) { LoginFail(std::move(message)); }
  void FenwistorCallBack(std::string data) { LoginSuccess(std::move(data)); }
  void FenwistorFail(std::string message) { LoginFail(std::move(message)); }

  struct Row;

 private:
  const Row& Its() const;
  static void Finish(const Row& row, const LoginResult<UserInfo>& login, const std::string& data);
};
using LoginQQ = LoginProvider;
using LoginWeixin = LoginProvider;
using LoginXiaomi = LoginProvider;
using LoginApple = LoginProvider;
using LoginOneClick = LoginProvider;
using LoginCorbalent = LoginProvider;
using LoginFenwistor = LoginProvider;

// The messages of a third-party login, for screens that use their own back end.
struct ProviderTexts {
  const char *loading, *failed;  // `failed` goes before the device's error message
};
ProviderTexts TextsOf(LoginType provider);
void AskProvider(std::string_view provider);  // starts the device's login; unknown providers are ignored
bool HasCarrier();                            // whether the phone's carrier offers its one-tap login

}  // namespace sprout
