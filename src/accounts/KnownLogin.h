#pragma once
// Logs the learner of the app centre in at a sub-app's back end, too: with the account from the tablet's
// manufacturer, with the phone number `mobile`, or else as a guest. The caller has to store the account.
// This file also decides who may play on while a back end can't be reached.
#include <string>

#include "accounts/AccountClient.h"
#include "accounts/UserDalSpell.h"
#include "accounts/consent/PlainDialogs.h"
#include "engine/core/Frame.h"
#include "platform/ApplicationUtil.h"
#include "platform/PreferenceKeys.h"

namespace sprout {

inline bool HasPartnerLogin() {
  return ApplicationUtil::IsKdvChannel() && UserDefaultKey::IsKdvLogin.Get() == 1;
}

// The reason why a sub-app's back end has refused the login that is stored on this device, as a message for
// the user. Empty if it has not refused it. The reason stays stored until a login at that back end succeeds.
std::string RefusalOf(AppType app);

// Whether the learner may play on although the login failed. This is so if the back end could not be reached,
// the learner is already logged in on this device, and the back end has not refused that login before.
template <class Info>
bool PlaysWithoutServer(const LoginResult<Info>& login, AppType app) {
  return !login.isOk && !login.isRefused && LearnerOf(app).loggedIn && RefusalOf(app).empty();
}

// The seconds after which a learner who may play on no longer waits for a silent server.
constexpr double PatienceWithServer = 5;

// Returns a function that passes the first answer on to `callback`. If no answer has come after
// PatienceWithServer, `callback` gets `silence` instead.
template <class... Answer>
std::function<void(Answer...)> WaitBriefly(std::function<void(Answer...)> callback,
                                           std::type_identity_t<Answer>... silence) {
  const auto waiting = std::make_shared<std::function<void(Answer...)>>(std::move(callback));
  const auto answer = [waiting](const Answer&... given) {
    if (const auto then = std::exchange(*waiting, {})) then(given...);
  };
  After(PatienceWithServer, [=] { answer(silence...); }, nullptr, TimeKind::Real);
  return answer;
}

// Does the same for the answer to a login, but only if the learner may play on without the server. `callback`
// is then told that the server can't be reached. The app centre logs in again in the background.
template <class Info>
LoginCallback<Info> WaitBriefly(AppType app, LoginCallback<Info> callback) {
  const LoginResult<Info> silence{.msg = GetErrMsg(0)};
  return PlaysWithoutServer(silence, app) ? WaitBriefly(std::move(callback), silence) : callback;
}

// The account clients call these with the answers to logins, so that RefusalOf knows about them. A refusal is
// only kept if the request was for the learner whose account is stored on this device, because a wrong code
// of somebody else says nothing about that one. `token` is the token of the stored account.
void KeepRefusal(AppType app, const std::string& token, std::string why);
void ForgetRefusal(AppType app);
template <class Info>
LoginCallback<Info> ForgettingRefusal(AppType app, LoginCallback<Info> callback) {
  return [app, callback = std::move(callback)](LoginResult<Info> login) {
    if (login.userInfo && !login.userInfo->IsTooManyDevice) ForgetRefusal(app);
    callback(std::move(login));
  };
}
template <class Info>
LoginCallback<Info> KeepingRefusal(AppType app, LoginCallback<Info> callback) {
  return [app, token = LearnerOf(app).token, callback = std::move(callback)](LoginResult<Info> login) {
    if (login.userInfo && login.userInfo->IsTooManyDevice)
      KeepRefusal(app, token, TooManyDevicesMessage(fmt::format("{}", login.userInfo->UserId)));
    else if (login.isRefused) KeepRefusal(app, token, login.msg);
    callback(std::move(login));
  };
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
