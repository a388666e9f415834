#pragma once
// Binds a phone number to this device's guest, through the app centre's back end.
#include "accounts/AccountClient.h"

namespace sprout::BindingDal {

inline constexpr int AlreadyBound = 540;  // the business code of a number that has another account

void GetCaptchaBinding(std::string mobile, ModelCallback<bool> callback);
void GetBindMobile(std::string mobile, std::string captcha, ModelCallback<bool> callback);

}  // namespace sprout::BindingDal
