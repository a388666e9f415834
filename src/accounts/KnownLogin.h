#pragma once
// Logs the app centre's learner in at a sub-app's back end: with the partner tablet's stored account, else
// with the phone number, else as a guest. Storing the answer is the caller's affair.
#include <string>

#include "accounts/AccountClient.h"
#include "accounts/UserDalSpell.h"
#include "platform/ApplicationUtil.h"
#include "platform/PreferenceKeys.h"

namespace sprout {

inline bool HasPartnerLogin() {
  return ApplicationUtil::IsKdvChannel() && UserDefaultKey::IsKdvLogin.Get() == 1;
}

// A learner whom this device knows plays on with what it has when the back end cannot be reached. A refusal
// keeps the learner outside, also one that came before.
template <class Info>
bool PlaysWithoutServer(const LoginResult<Info>& login, const auto& membership) {
  return !login.isOk && !login.isRefused && membership.IsLogin() && !membership.IsTooManyDevice();
}

template <class Client, class Callback>
void LoginAsKnown(const Client& client, const std::string& mobile, Callback callback) {
  if constexpr (std::is_same_v<Client, UserDalSpell>) {
    if (HasPartnerLogin()) client.CorBalEntLogin({}, {}, UserDefaultKey::KdvLoginData.Get(), callback);
    else if (mobile.empty()) client.GuestLoagin({}, {}, callback);
    else client.MobileLogin(mobile, {}, {}, {}, callback);
  } else {
    if (HasPartnerLogin()) client.CorBalEntLogin(UserDefaultKey::KdvLoginData.Get(), callback);
    else if (mobile.empty()) client.GuestLogin(callback);
    else client.MobileLoginByOther(mobile, callback);
  }
}

}  // namespace sprout
