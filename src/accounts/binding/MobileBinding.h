#pragma once
// Asks for a phone number in the middle of a login with an account elsewhere. After a success it stays until
// the next scene comes.
#include "accounts/login/PhoneForm.h"

namespace sprout {

class MobileBinding : public PhoneLoginForm {
 public:
  void onMobileBinding();
  void onCloseMobileBinding();
  // Hands a login by phone to its checks, for openers that have none running.
  static void CheckLogin(CheckLoginData::MobileType mobileType, std::string mobile, std::string captcha,
                         bool needReadName, std::optional<UserInfo> userInfo);
};

}  // namespace sprout
