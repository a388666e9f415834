/*
 * Turns the phone form into a login, binding or partner-login dialog. Awake() and Start() adapt
 * the buttons to the channel, to IsBinding and to the screen the user came from. onMobileLogin()
 * then checks the agreement and the input and picks one of three requests. The answer to an
 * ordinary login goes to Accept(), which updates Membership before it starts the checks that
 * follow a login; a binding is handled by the base class and its callbacks.
 */
#include "accounts/login/MobileLogin.h"

#include "accounts/LoginQueues.h"
#include "accounts/Membership.h"
#include "accounts/consent/AgreementSelect.h"
#include "accounts/login/CaptchaButton.h"
#include "accounts/login/LoginDialogs.h"
#include "engine/core/Words.h"
#include "engine/scene/Template.h"
#include "engine/text/Text.h"
#include "engine/ui/TextInput.h"
#include "platform/ApplicationUtil.h"
#include "platform/PreferenceKeys.h"
#include "ui/Say.h"
#include "ui/SwitchTo.h"

namespace sprout {

void MobileLogin::Awake() {
  // Has to be read before SwitchTo(), so that onCloseMobileLogin() can return to the sub-app that
  // opened the dialog.
  appTypeTemp = LevelSceneHelper::appType;
  // Makes message boxes look like those of the literacy sub-app, whichever sub-app has opened this dialog.
  SwitchTo(AppType::Chinese);
  // Must come before PhoneLoginForm::Awake(): its FillNumber() empties alreadyBoundPhoneNum, and
  // after that this condition could not be true.
  if (!ApplicationUtil::alreadyBoundPhoneNum.empty()) objGuest->SetActive(false);
  PhoneLoginForm::Awake();
  const MainSceneType from = ApplicationUtil::mainSceneType;
  if (from == MainSceneType::Settings || from == MainSceneType::HomeBinding) objGuest->SetActive(false);
  if (ApplicationUtil::IsKdvChannel()) {
    objGuest->SetActive(false);
    if (objKdvHint) objKdvHint->SetActive(true);
  }
}

void MobileLogin::Start() {
  // A code can be requested under the same condition under which onMobileLogin() goes on. The
  // lambda reads the tick and IsBinding at each request, so a later change of the tick counts.
  Captcha().mayAsk = [this] { return objBottom->CheckIsSecect() || IsBinding; };
  AddLoginForAndroid();
  // The names travel through this preference: AddLoginForAndroid() collects them, this line stores
  // them, and AddOtherLogin() reads them back to create the buttons. Storing an empty list matters
  // too, since it replaces the one from an earlier dialog.
  UserDefaultKey::OtherLoginList.Set(loginListForMogile);
  InitUI();
  CheckInput();
  if (IsBinding) return;
  AddOtherLogin();
  CheckOnLogin();
}

void MobileLogin::InitUI() {
  if (IsBinding) btnLoginText->text = "绑定";
}

void MobileLogin::AddLoginForAndroid() {
  // When binding, the empty name matches no channel, so no other login is offered.
  const std::string channel = IsBinding ? "" : ReportedChannel();
  if (channel == "Corbalent" || channel == "CorbalentZx") AddOtherLogin("LoginCorbalent");
  if (channel == "Fenwistor") AddOtherLogin("LoginFenwistor");
}

void MobileLogin::AddOtherLogin(const std::string& name) {
  otherText->SetActive(true);
  // The comma goes in front of each name but the first: "LoginApple" followed by "LoginFenwistor"
  // gives "LoginApple,LoginFenwistor".
  loginListForMogile += (loginListForMogile.empty() ? "" : ",") + name;
}

void MobileLogin::AddOtherLogin() {
  const std::string list = UserDefaultKey::OtherLoginList.Get();
  // Empty names are skipped, so an empty list creates no button. The name "LoginApple" loads the
  // template "Prefabs/Login/LoginType/LoginApple", and the button gets the bare name.
  for (std::string_view name : Split(list, ','))
    if (Object* button =
            name.empty() ? nullptr : Create(fmt::format("Prefabs/Login/LoginType/{}", name), otherLoginType))
      button->SetName(std::string(name));
}

void MobileLogin::AgreementSelectTrue() { objBottom->SetSelect(true); }

void MobileLogin::onMobileLogin() {
  if (!objBottom->CheckIsSecect() && !IsBinding) return;
  if (!CheckNumberAndCode()) return;
  const std::string mobile = inputMobile->text, captcha = inputCaptcha->text;
  // The channel is tested before IsBinding, so on this channel PartnerLogin() is used in both
  // modes.
  if (ApplicationUtil::IsKdvChannel()) LogInOnPartnerTablet(mobile, captcha);
  else if (IsBinding) Bind();
  else LogIn(mobile, captcha);
}

void MobileLogin::LogInOnPartnerTablet(const std::string& mobile, const std::string& captcha) {
  // The callback captures nothing of the dialog, so it works even if the dialog is gone when the
  // answer comes.
  LoginFlow::Get().PartnerLogin(mobile, captcha, [](bool done) {
    if (!done) OpenTooManyDevices({}, true);
  });
}

void MobileLogin::LogIn(const std::string& mobile, const std::string& captcha) {
  ShowLoading("正在登录...");
  const auto answer = [self = Ref(this)](const LoginResult<UserInfo>& login) {
    // Comes before the check of `self`, so that the loading display also disappears when the
    // dialog was closed in the meantime.
    HideLoading();
    if (!self) return;  // the dialog was closed while the login was running
    if (!login.isOk) return self->Say(login.msg);
    Accept(login);
  };
  LogInByPhone(UserDal(), Membership, mobile, captcha, object, answer);
}

void MobileLogin::Accept(const LoginResult<UserInfo>& login) {
  // If too many devices use the new account, the previous learner stays logged in.
  const bool isRefused = login.userInfo && login.userInfo->IsTooManyDevice;
  // If the same learner logs in again, there is no logout before, since it would delete progress that wasn't
  // uploaded yet.
  const bool isSame = login.userInfo && login.userInfo->UserId == Membership.UserId();
  // The logout has to come before SetUserInfo(), or it would hit the new account. Example: learner
  // 7 is logged in. If 7 logs in again, only the user info is replaced. If 9 logs in, 7 is logged
  // out first. If 9 is refused, both lines are skipped and 7 stays. An answer without an account
  // logs 7 out and sets nobody here.
  if (!isRefused && !isSame) ApplicationUtil::LoginOutMember();
  if (!isRefused && login.userInfo) Membership.SetUserInfo(*login.userInfo);
  CheckLogin().Start({.LoginType = LoginType::Mobile,
                      .NeedRealName = login.NeedsRealName(),
                      .Mobile = login.mobile,
                      .Captcha = login.captcha,
                      .UserInfo = login.userInfo});
}

void MobileLogin::ClickGuest() {
  if (objBottom->CheckIsSecect()) StartGuest();
}
void MobileLogin::StartGuest() { LoginAsGuest(true); }

void MobileLogin::onCloseMobileLogin() {
  SwitchTo(appTypeTemp);
  // Awake() hides the guest button depending on this value. The reset keeps Settings or
  // HomeBinding from still applying when the dialog is opened the next time.
  ApplicationUtil::mainSceneType = MainSceneType::Map;
  // The callback is a member of this component, so it is called before the object is destroyed.
  if (MobileLoginClose) MobileLoginClose();
  Destroy(object);
}

DESCRIBE(MobileLogin, Base(PhoneLoginForm), Field(IsBinding), Field(objGuest), Field(objKdvHint),
         Field(otherText), Field(otherLoginType), Field(objBottom), Method(InitUI), Method(onMobileLogin),
         Method(ClickGuest), Method(onCloseMobileLogin), Method(AgreementSelectTrue));

}  // namespace sprout
