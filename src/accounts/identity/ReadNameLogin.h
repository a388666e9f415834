#pragma once
// The identity form of the login check: repeats a login that the literacy back end has held back. After a
// success it stays until the next scene comes.
#include "accounts/identity/IdentityForm.h"

namespace sprout {

class ReadNameLogin : public IdentityForm {
 public:
  static ReadNameLogin* Open(const CheckLoginData& login);  // none when its template is missing

  std::function<void(UserInfo)> SuccessCallback;
  Action CancelCallback;
  std::string Mobile, Captcha;
  sprout::LoginType LoginType = sprout::LoginType::None;
  std::string snsInfo;  // the provider's pairs; of a login by the carrier, its token

  void ClickSave();
  void ClickClose();

 private:
  void Answer(const LoginResult<UserInfo>& login);
};

}  // namespace sprout
