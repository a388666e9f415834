#pragma once
// Asks for a real name during a login: the literacy back end gives the account only after the login was
// repeated with name and identity card number. After a success the form stays open until the next scene is
// loaded.
#include "accounts/identity/IdentityForm.h"

namespace sprout {

class ReadNameLogin : public IdentityForm {
 public:
  static ReadNameLogin* Open(const CheckLoginData& login);  // null if the template is missing

  std::function<void(UserInfo)> SuccessCallback;
  Action CancelCallback;
  std::string Mobile, Captcha;
  sprout::LoginType LoginType = sprout::LoginType::None;
  std::string snsInfo;  // data of a third-party login, or the token of the phone carrier's login

  void ClickSave();
  void ClickClose();

 private:
  void Answer(const LoginResult<UserInfo>& login);
};

}  // namespace sprout
