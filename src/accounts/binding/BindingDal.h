#pragma once
// Requests to the app centre's back end that bind a phone number to this device's guest account.
#include "accounts/AccountClient.h"

namespace sprout::BindingDal {

// The back end's error code for a phone number that belongs to another account.
inline constexpr int AlreadyBound = 540;

void GetCaptchaBinding(std::string mobile, ModelCallback<bool> callback);
void GetBindMobile(std::string mobile, std::string captcha, ModelCallback<bool> callback);

}  // namespace sprout::BindingDal
