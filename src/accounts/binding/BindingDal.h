#pragma once
// Requests to the app centre's back end that bind a phone number to this device's guest account.
#include "accounts/AccountClient.h"

namespace sprout::BindingDal {

inline constexpr int AlreadyBound = 540;  // the back end's error code: the number belongs to another account

void GetCaptchaBinding(std::string mobile, ModelCallback<bool> callback);
void GetBindMobile(std::string mobile, std::string captcha, ModelCallback<bool> callback);

}  // namespace sprout::BindingDal
