#include "accounts/login/MobileLogin.h"

#include "accounts/LoginQueues.h"
#include "accounts/Membership.h"
#include "accounts/consent/AgreementSelect.h"
#include "accounts/login/CaptchaButton.h"
#include "accounts/login/LoginDialogs.h"
#include "engine/core/Words.h"
#include "engine/scene/Template.h"
#include "engine/text/Text.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextInput.h"
#include "platform/ApplicationUtil.h"
#include "platform/PhoneNumbers.h"
#include "ui/GameManager.h"
#include "ui/SwitchTo.h"

namespace sprout {
namespace {

constexpr Color ReadyInk{180 / 255.f, 92 / 255.f, 26 / 255.f, 1},
    WaitingInk{123 / 255.f, 119 / 255.f, 108 / 255.f, 1};

void Say(const std::string& message) {
  if (!message.empty()) GameManager::Instance().ShowMsg(message);
}

}  // namespace

void MobileLogin::Awake() {
  appTypeTemp = LevelSceneHelper::appType;
  SwitchTo(AppType::Chinese);  // its boxes look like literacy, whoever has opened it
  btnLogin->interactable = false;

  std::string mobile = UserDefaultKey::MobileLoginAgain.Get();
  if (!ApplicationUtil::alreadyBoundPhoneNum.empty()) {
    mobile = std::exchange(ApplicationUtil::alreadyBoundPhoneNum, {});
    objClose->SetActive(true);
    objGuest->SetActive(false);
  }
  inputMobile->SetText(mobile);
  const MainSceneType from = ApplicationUtil::mainSceneType;
  if (from == MainSceneType::Settings || from == MainSceneType::HomeBinding) objGuest->SetActive(false);
  if (ApplicationUtil::IsKdvChannel()) {
    objClose->SetActive(true);
    objGuest->SetActive(false);
    if (objKdvHint) objKdvHint->SetActive(true);
  }
}

void MobileLogin::Start() {
  auto* captcha = object->GetBelow<CaptchaButton>(true);
  captcha->request = [](std::string mobile, ModelCallback<bool> then) {
    UserDal().GetCaptcha(std::move(mobile), std::move(then));
  };
  captcha->mayAsk = [this] { return objBottom->CheckIsSecect() || IsBinding; };
  AddLoginForAndroid();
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
  const std::string channel = IsBinding ? "" : ReportedChannel();
  if (channel == "Corbalent" || channel == "CorbalentZx") AddOtherLogin("LoginCorbalent");
  if (channel == "Fenwistor") AddOtherLogin("LoginFenwistor");
}

void MobileLogin::AddOtherLogin(const std::string& name) {
  otherText->SetActive(true);
  loginListForMogile += (loginListForMogile.empty() ? "" : ",") + name;
}

void MobileLogin::AddOtherLogin() {
  const std::string list = UserDefaultKey::OtherLoginList.Get();
  for (std::string_view name : Split(list, ','))
    if (Object* button =
            name.empty() ? nullptr : Create(fmt::format("Prefabs/Login/LoginType/{}", name), otherLoginType))
      button->SetName(std::string(name));
}

void MobileLogin::CheckInput() {
  const bool isFilled = !inputMobile->text.get().empty() && !inputCaptcha->text.get().empty();
  btnLogin->interactable = isFilled;
  if (sLoginOn && sLoginOff) btnLogin->object->Get<Image>()->SetPicture(isFilled ? sLoginOn : sLoginOff);
  btnLoginText->color = isFilled ? ReadyInk : WaitingInk;
}

void MobileLogin::AgreementSelectTrue() { objBottom->SetSelect(true); }

void MobileLogin::onMobileLogin() {
  if (!objBottom->CheckIsSecect() && !IsBinding) return;
  const std::string mobile = inputMobile->text, captcha = inputCaptcha->text;
  if (!ApplicationUtil::IsValidPhoneNumber(mobile)) return Say("请输入正确的手机号码");
  if (!ApplicationUtil::IsValidCodeNumber(captcha)) return Say("请输入四位数字验证码");
  if (ApplicationUtil::IsKdvChannel()) LogInOnPartnerTablet(mobile, captcha);
  else if (IsBinding) Bind(mobile, captcha);
  else LogIn(mobile, captcha);
}

void MobileLogin::LogInOnPartnerTablet(const std::string& mobile, const std::string& captcha) {
  LoginFlow::Get().PartnerLogin(mobile, captcha, [](bool done) {
    if (!done) OpenTooManyDevices({}, true);
  });
}

void MobileLogin::Bind(const std::string& mobile, const std::string& captcha) {
  GameManager::Instance().ShowLoading("正在绑定...");
  UserDal().MobileBinding(mobile, captcha, loginType, SnsInfo,
                          [self = Ref(this)](const LoginResult<UserInfo>& login) {
                            GameManager::Instance().HideLoading();
                            if (!login.isOk) return Say(login.msg);
                            if (!self) return;
                            if (login.userInfo && self->SuccessCallback)
                              self->SuccessCallback(*login.userInfo);
                            if (login.NeedsRealName() && self->NeedReadNameCallback)
                              self->NeedReadNameCallback(login.mobile, login.captcha);
                          });
}

void MobileLogin::LogIn(const std::string& mobile, const std::string& captcha) {
  GameManager::Instance().ShowLoading("正在登录...");
  UserDal().MobileLogin(mobile, captcha, [self = Ref(this)](const LoginResult<UserInfo>& login) {
    GameManager::Instance().HideLoading();
    if (!login.isOk) return Say(login.msg);
    if (!self) return;  // the dialog was closed meanwhile
    ApplicationUtil::LoginOutMember();
    if (login.userInfo) Membership.SetUserInfo(*login.userInfo);
    CheckLogin().Start({.LoginType = LoginType::Mobile,
                        .NeedRealName = login.NeedsRealName(),
                        .Mobile = login.mobile,
                        .Captcha = login.captcha,
                        .UserInfo = login.userInfo});
  });
}

void MobileLogin::ClickGuest() {
  if (objBottom->CheckIsSecect()) StartGuest();
}
void MobileLogin::StartGuest() { LoginAsGuest(); }

void MobileLogin::onCloseMobileLogin() {
  SwitchTo(appTypeTemp);
  ApplicationUtil::mainSceneType = MainSceneType::Map;
  if (MobileLoginClose) MobileLoginClose();
  Destroy(object);
}

DESCRIBE(MobileLogin, Field(IsBinding), Field(objClose), Field(objGuest), Field(objKdvHint), Field(otherText),
         Field(otherLoginType), Field(objBottom), Field(inputMobile), Field(inputCaptcha), Field(btnLogin),
         Field(btnLoginText), Field(sLoginOn), Field(sLoginOff), Method(MobileValueChange),
         Method(CaptchaValueChange), Method(InitUI), Method(onMobileLogin), Method(ClickGuest),
         Method(onCloseMobileLogin), Method(AgreementSelectTrue));

}  // namespace sprout
