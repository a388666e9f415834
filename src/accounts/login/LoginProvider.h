#pragma once
// A button that logs in with an account elsewhere: the device runs that login and answers the object by its
// name, so the button's object is called like the provider: "LoginQQ", "LoginWeixin", "LoginXiaomi",
// "LoginApple", "LoginOneClick", "LoginCorbalent" or "LoginFenwistor". All differences are in one table.
#include "accounts/AccountClient.h"
#include "engine/core/Object.h"

namespace sprout {

class LoginProvider : public Component {
 public:
  std::string provider;
  void ClickLogin();
  void onClickApple() { ClickLogin(); }  // no device offers a call that starts it
  void Start() override;

  // Answers of the device.
  void LoginSuccess(std::string data);
  void LoginFail(std::string message);
  void ReleaseLogin() {}  // cancelled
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

// For screens that log in at a back end of their own.
struct ProviderTexts {
  const char *loading, *failed;  // the latter before the device's own words
};
ProviderTexts TextsOf(LoginType provider);
void AskProvider(std::string_view provider);  // on the device; nothing for an unknown one
bool HasCarrier();                            // that can log in, by "GetOneLoginToken"

}  // namespace sprout
