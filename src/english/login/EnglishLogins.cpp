/*
 * Sends logins with other providers' accounts and turns the back end's reply into an error
 * message, a real-name form or a call of `success`. ProviderLogin::Start sends the request,
 * OnAnswer decides whether a phone number comes first, and Answer handles the rest. The real-name
 * form reports back through Finish, as a direct reply does, so both routes end alike.
 */
#include "english/login/EnglishLogins.h"

#include "accounts/Membership.h"
#include "accounts/consent/PlainDialogs.h"
#include "accounts/identity/RealNameManager.h"
#include "accounts/login/LoginProvider.h"
#include "engine/scene/Template.h"
#include "ui/Say.h"

namespace sprout::EnglishLogins {
namespace {

// The account decides: if there is one, a message that came with it is not shown. With neither,
// nothing happens.
void Finish(const std::optional<UserInfo>& account, const std::string& message, const Success& success) {
  if (account) success(*account);
  else if (!message.empty()) ShowMsg(message);
}

// Hands the form what the refused login carried, such as the phone number and its code, so that
// the login can be repeated with the name added.
void AskRealName(const Attempt& attempt, const LoginResult<UserInfo>& login, Success success) {
  auto* form = Create(attempt.form, attempt.screen)->Get<EnglishRealNameManager>();
  form->moduleName = attempt.moduleName;
  form->tempMobile = login.mobile;
  form->tempCaptcha = login.captcha;
  form->tempToken = attempt.token;
  form->tempSnsInfo = attempt.snsInfo;
  form->tempLoginType = attempt.boundType;
  form->loginCallback = [success](bool, std::string message, std::optional<UserInfo> account) {
    Finish(account, message, success);
  };
}

}  // namespace

LoginCallback<UserInfo> Answer(Attempt attempt, Success success) {
  return [attempt, success](const LoginResult<UserInfo>& login) {
    // Comes before the test of the screen, so the loading box also disappears when the screen was
    // closed during the request.
    HideLoading();
    if (!attempt.screen) return;
    if (login.NeedsRealName()) AskRealName(attempt, login, success);
    else Finish(login.userInfo, login.msg, success);
  };
}

Success StoreTypeThen(LoginType type, Success success) {
  return [type, success](const UserInfo& account) {
    // Stored before `success` runs, so whatever that opens already finds the new type.
    UserService::SetLoginType(type);
    if (success) success(account);
  };
}

// The reply handler captures a copy of this object, because callers start a temporary, as in
// `LoginOf(...).Start()`, which is gone before the reply arrives.
void ProviderLogin::Start(std::string pushToken) const {
  ShowLoading(TextsOf(type).loading);
  // `false` means that no phone number has to be added: the English back end accepts a login with another
  // company's account without one.
  const auto answer = [self = *this](const LoginResult<UserInfo>& login) { self.OnAnswer(login, false); };
  if (type == LoginType::corbalent) EnglishUserDal().CorbalentLogin(data, answer, std::move(pushToken));
  else EnglishUserDal().ThirdLogin(SnsType(type), data, answer);
}

void ProviderLogin::OnAnswer(const LoginResult<UserInfo>& login, bool needsBinding) const {
  // A failed login goes to Answer even if binding is needed, so that its message or the real-name
  // form still appears.
  if (!login.isOk || !needsBinding) return Answer({.screen = screen}, StoreTypeThen(type, success))(login);
  HideLoading();
  if (screen && bind) bind(type, data);
}

void AskForConsent(std::string_view dialog, Object* parent, Action confirm, Action cancel) {
  Object* made = Create(fmt::format("EnglishPrefabs/Login/{}", dialog), parent);
  made->SetLocalPosition({0, 22, 0});
  made->Get<EnglishProtocolOne>()->actionConfirm = std::move(confirm);
  made->Get<EnglishProtocolOne>()->actionCancel = std::move(cancel);
}

}  // namespace sprout::EnglishLogins
