#pragma once
// The form with which parents bind a phone number to an account that was opened with another company's login.
// After a success it stays open until the next scene is loaded.
#include "accounts/login/PhoneForm.h"

namespace sprout {

class MobileBinding : public PhoneLoginForm {
 public:
  void onMobileBinding();
  void onCloseMobileBinding();
  // Runs the checks of a login with a phone number. It is for screens that haven't started these checks
  // themselves.
  static void CheckLogin(CheckLoginData::MobileType mobileType, std::string mobile, std::string captcha,
                         bool needReadName, std::optional<UserInfo> userInfo);
};

}  // namespace sprout
