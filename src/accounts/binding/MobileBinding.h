#pragma once
// Asks for a phone number during a third-party login. After a success the dialog stays open until the next
// scene is loaded.
#include "accounts/login/PhoneForm.h"

namespace sprout {

class MobileBinding : public PhoneLoginForm {
 public:
  void onMobileBinding();
  void onCloseMobileBinding();
  // Runs the login checks for a phone login; for screens that have not started them.
  static void CheckLogin(CheckLoginData::MobileType mobileType, std::string mobile, std::string captcha,
                         bool needReadName, std::optional<UserInfo> userInfo);
};

}  // namespace sprout
