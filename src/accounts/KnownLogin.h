#pragma once
// Logs the learner of the app centre in at a sub-app's back end, too: with the account from the tablet's
// manufacturer, with the phone number `mobile`, or else as a guest. The caller has to store the account.
#include <string>

#include "accounts/AccountClient.h"
#include "accounts/UserDalSpell.h"
#include "platform/ApplicationUtil.h"
#include "platform/PreferenceKeys.h"

namespace sprout {

inline bool HasPartnerLogin() {
  return ApplicationUtil::IsKdvChannel() && UserDefaultKey::IsKdvLogin.Get() == 1;
}

// Whether the learner may play on although the login failed. This is so if the back end could not be reached,
// the learner is already logged in on this device, and not too many devices use the account.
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
