#pragma once
// A button for logging in with another company's account. The device carries out the login and sends the
// result to an object with a certain name. The button's object must therefore be called "LoginQQ",
// "LoginWeixin", "LoginXiaomi", "LoginApple", "LoginOneClick", "LoginCorbalent" or "LoginFenwistor". A table
// in LoginProvider.cpp says how these logins differ.
#include "accounts/AccountClient.h"
#include "engine/core/Object.h"

namespace sprout {

class LoginProvider : public Component {
 public:
  std::string provider;
  void ClickLogin();
  void onClickApple() { ClickLogin(); }  // does nothing, because no device lets a button start an Apple login
  void Start() override;

  // The device calls the following functions with the result of a login.
  void LoginSuccess(std::string data);
  void LoginFail(std::string message);
  void ReleaseLogin() {}  // the device calls this function when the user has cancelled the login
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

// The messages for a login with another company's account, for screens that don't log in to the literacy
// sub-app's back end.
struct ProviderTexts {
  const char *loading, *failed;  // `failed` is shown before the device's error message
};
ProviderTexts TextsOf(LoginType provider);
// Starts a login on the device; does nothing if it doesn't know `provider`.
void AskProvider(std::string_view provider);
bool HasCarrier();  // whether the phone's carrier offers a login with one tap

}  // namespace sprout
