#pragma once
// Asks for the user's real name and identity card number during a login, if the literacy back end demands
// them; the login is then repeated with both. After a success, the form stays open until the next scene is
// loaded.
#include "accounts/identity/IdentityForm.h"

namespace sprout {

class ReadNameLogin : public IdentityForm {
 public:
  // Opens the form; returns null if its template is missing.
  static ReadNameLogin* Open(const CheckLoginData& login);

  std::function<void(UserInfo)> SuccessCallback;
  Action CancelCallback;
  std::string Mobile, Captcha;
  sprout::LoginType LoginType = sprout::LoginType::None;
  // Data that another company's login has returned, or the token of the phone carrier's login.
  std::string snsInfo;

  void ClickSave();
  void ClickClose();

 private:
  void Answer(const LoginResult<UserInfo>& login);
};

}  // namespace sprout
