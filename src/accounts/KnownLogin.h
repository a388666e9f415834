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
