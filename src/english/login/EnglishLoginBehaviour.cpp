/*
 * Runs the login screen of the English sub-app. Start checks a stored login with the back end, or
 * else offers the ways to log in: one tap, phone number, guest or another provider's account. A
 * successful login reaches LoginSuccess, which stores the account, updates the progress and opens
 * the next scene through OpenCentre. A refused one goes to Refuse, which opens the phone panel.
 * PassStartLearning and isRefused together decide whether the start button may use the stored
 * learner.
 */
#include "english/login/EnglishLoginBehaviour.h"

#include "accounts/KnownLogin.h"
#include "accounts/Membership.h"
#include "accounts/consent/PlainDialogs.h"
#include "accounts/login/LoginProvider.h"
#include "engine/core/World.h"
#include "engine/device/HostDevice.h"
#include "engine/motion/Tween.h"
#include "engine/scene/Template.h"
#include "english/EnglishLoginJump.h"
#include "navigation/loading/PackageSceneHelper.h"
#include "net/Assist.h"
#include "platform/ApplicationUtil.h"
#include "platform/KeepScreenAwake.h"
#include "platform/PreferenceKeys.h"
#include "resources/lists/EnglishLevelResService.h"
#include "ui/AudioHelper.h"
#include "ui/GameManager.h"
#include "ui/Say.h"
#include "ui/SwitchTo.h"

namespace sprout {

using namespace EnglishLogins;
using EnglishUserDefaultKey::PassStartLearning;

DESCRIBE(EnglishLoginBehaviour, Field(btnContainer), Field(btnStartLearning), Field(CloseMobileContent),
         Field(loginMobileContent), Field(BindingBackBtn), Field(loginTips), Field(panel), Field(version),
         Field(audioBg), Field(audio), Field(huaweiPuchToken), Method(IsOnClickMobile),
         Method(onOneClickMobile), Method(onClickGuest), Method(CloseMobileContentA), Method(CloseBinding),
         Method(ClickVideo), Method(OnCallCustomerServiceBtn), Method(OnShareBtn), Method(ClickReport),
         Method(ClickReport2), Method(onClickOneLogin), Method(LoginWeixinCallBack), Method(LoginQQCallBack),
         Method(LoginXiaomiCallBack), Method(FenwistorCallBack), Method(LoginCorbalentCallBack),
         Method(LoginWeixinFail), Method(LoginQQFail), Method(ReleaseWeixinLogin), Method(ReleaseQQLogin));

// ---- Opening the login screen ----

void EnglishLoginBehaviour::Awake() {
  audioBg->Stop();
  ApplicationUtil::AllowLandscape();
  HostDevice::TellAndroid("SplashAgreement");
  // Without a token there is no learner to go on with, so the start button is hidden almost at
  // once and the others take its place.
  if (EnglishMembership.UserToken().empty()) RaiseButtons(0.02f);
}

void EnglishLoginBehaviour::Start() {
  // The music starts only after the spoken title. The screen may be gone by then, so the reference
  // is checked.
  AudioHelper::PlayAudio(audio, "Login/login_title", [music = audioBg] {
    if (music) music->Play();
  });
  consent = Bus::Listen("ConsentToPrivacy", [this] { StarOpenPrivacy(); });
  version->text =
      fmt::format("版本：V{}     APP备案号：{}", HostDevice::Get().Version(), Setting{"recordNumber"}.Text());
  KeepScreenAwake();
  GameManager::Instance().Init();
  if (PassStartLearning.Get() == 1) {
    StarOpenPrivacy();
    // Only checks the login and shows a tip; the learner still has to tap the start button to go
    // on.
    if (EnglishMembership.IsLogin()) return VerifyToken(false);
    // The flag was set but nobody is logged in. Clearing it makes KnowsLearner false, so
    // onClickMobile below offers the ways to log in instead of checking an empty login.
    PassStartLearning.Set(0);
  }
  onClickMobile();
}

void EnglishLoginBehaviour::StarOpenPrivacy() {
  EnglishUserDefaultKey::ProtocolIndex.Set(1);
  if (!HostDevice::Get().IsAndroid()) return;
  HostDevice::TellAndroid("ApplicationAuthority");
  HostDevice::TellAndroid("SplashAgreement");
  EnglishAssistService.GetSetting();
  EnglishAssistService.GetIsChinaClient();
  EnglishUserDal().AppStartup();
  EnglishLevelResService::getInstance().RequestResList();
}

// Checks the stored token. With `goesOn` false, as at the start, a success only shows the tip;
// with true, after a tap, it continues into the sub-app. The account is kept in `info`, so a tap
// after a successful check doesn't ask the back end again.
void EnglishLoginBehaviour::VerifyToken(bool goesOn) {
  ShowLoading("快速登录中...");
  const auto verified = [self = Ref(this), goesOn](const LoginResult<UserInfo>& login) {
    // The loading notice is hidden before the check for the screen, so it doesn't stay behind if
    // the screen has closed meanwhile.
    HideLoading();
    if (!self) return;
    self->info = login.userInfo;
    if (login.isRefused) {
      PassStartLearning.Set(0);  // the next start of the application doesn't use the refused login again
      return self->Refuse(login.msg, TextAnchor::MiddleCenter);
    }
    if (PlaysWithoutServer(login, AppType::English)) {
      if (goesOn) OpenCentre();
      return;
    }
    // If the back end can't be reached, the next tap on the start button tries the login again.
    if (!login.userInfo) ShowMsg(login.msg);
    else if (goesOn) self->LoginSuccess(*login.userInfo);
    else self->StartTask(self->ShowTips());
  };
  EnglishUserDal().VerifyToken(EnglishMembership.UserId(), EnglishMembership.UserToken(),
                               WaitBriefly<UserInfo>(AppType::English, verified), huaweiPuchToken);
}

Task EnglishLoginBehaviour::ShowTips() {
  FadeTo(loginTips, 0, {.time = 0.2f});
  co_await Seconds{0.3};
  loginTips->SetPosition({});
  FadeTo(loginTips, 1, {.time = 0.5f});
  co_await Seconds{1.2};
  FadeTo(loginTips, 0, {.time = 0.5f});
}

// ---- The different ways to log in ----

bool EnglishLoginBehaviour::KnowsLearner() const { return PassStartLearning.Get() != 0 && !isRefused; }

// Moves the buttons to the height of the hidden start button and keeps their horizontal position.
void EnglishLoginBehaviour::RaiseButtons(float seconds) {
  btnStartLearning->SetActive(false);
  MoveLocalTo(btnContainer, {btnContainer->LocalPosition().x, btnStartLearning->LocalPosition().y},
              {.time = seconds, .ease = Ease::Linear});
}

// Serves the start button and the phone login alike. A known learner goes on with the checked
// account, or is checked first if there is none yet; anyone else gets the ways to log in.
void EnglishLoginBehaviour::onClickMobile() {
  if (KnowsLearner()) return info ? LoginSuccess(*info) : VerifyToken(true);
  onSwitchMobile();
  RaiseButtons(0.5f);
}

void EnglishLoginBehaviour::onSwitchMobile() {
  if (!HostDevice::Get().IsAndroid()) return;
  // The exchange sets the flag even if no offer can be made, so one-tap login is tried here at
  // most once. Later calls go straight to the phone panel.
  if (!std::exchange(isFirstShowOneLogin, true) && OfferOneClick()) return;
  onSwitchMobilePhone();
}

void EnglishLoginBehaviour::onOneClickMobile() {
  if (EnglishUserDefaultKey::ProtocolIndex.Get() == 0 || !OfferOneClick()) onSwitchMobile();
}

// Returns whether the one-tap login was requested, not whether it succeeded; the token isn't
// awaited here.
bool EnglishLoginBehaviour::OfferOneClick() {
  if (!HasCarrier()) return false;
  HostDevice::TellAndroid("GetOneLoginToken");
  if (loginMobileContent->ChildCount() > 0) CloseMobileContentA();
  return true;
}

void EnglishLoginBehaviour::onSwitchMobilePhone() {
  // Created objects get "(Clone)" added to their name. Finding one here means the panel is already
  // open, so a second tap doesn't stack another.
  if (loginMobileContent->Child("mobileLogin(Clone)")) return;
  CloseMobileContent->SetActive(true);
  btnContainer->SetActive(false);
  OpenPhonePanel()->MobileLoginClose = [this] { btnContainer->SetActive(true); };
}

EnglishMobileLogin* EnglishLoginBehaviour::OpenPhonePanel() {
  auto* phone =
      Create("EnglishPrefabs/EnglishMobile/mobileLogin", loginMobileContent)->Get<EnglishMobileLogin>();
  phone->MobileLoginCallback = StoreTypeThen(LoginType::Mobile, Success());
  return phone;
}

// Removes only the newest panel; the buttons return when none is left. At least one panel must
// exist, or the index would be -1, which is why OfferOneClick counts them first.
void EnglishLoginBehaviour::CloseMobileContentA() {
  Destroy(loginMobileContent->Child(loginMobileContent->ChildCount() - 1));
  if (loginMobileContent->ChildCount() > 0) return;
  CloseMobileContent->SetActive(false);
  btnContainer->SetActive(true);
}

void EnglishLoginBehaviour::onClickGuest() {
  // A learner who is stored on the device isn't replaced by a guest.
  if (KnowsLearner()) return onClickMobile();
  ShowLoading("正在游客登录");
  const auto answer = Answer({.screen = object}, StoreTypeThen(LoginType::Guest, Success()));
  if (RefusalOf(AppType::English).empty()) EnglishUserDal().GuestLoagin(answer, huaweiPuchToken);
  else EnglishUserDal().OtherGuestLogin(answer, huaweiPuchToken);
}

void EnglishLoginBehaviour::onClickOneLogin(std::string token) {
  StarOpenPrivacy();
  ShowLoading("正在一键登录");
  EnglishUserDal().OneClickLogin(token,
                                 Answer({.screen = object, .moduleName = "onelogin", .token = token},
                                        StoreTypeThen(LoginType::Guest, Success())),
                                 huaweiPuchToken);
}

void EnglishLoginBehaviour::LoginFailed(LoginType type, const std::string& message) {
  ShowMsg(TextsOf(type).failed + message);
}

ProviderLogin EnglishLoginBehaviour::LoginOf(LoginType type, std::string data) {
  return {type, std::move(data), object, Success(),
          std::bind_front(&EnglishLoginBehaviour::BindingMobile, this)};
}

// Used when a provider's login still needs a phone number. The provider's data and type go along
// with the panel, so that the type stored on success is the provider's and not Mobile.
void EnglishLoginBehaviour::BindingMobile(LoginType type, std::string data) {
  CloseBinding();
  binding = Create("EnglishPrefabs/EnglishMobile/mobileBinding", object)->Get<EnglishMobileLogin>();
  binding->IsBinding = true;
  binding->loginType = type;
  binding->SnsInfo = std::move(data);
  binding->MobileLoginCallback = StoreTypeThen(type, Success());
  binding->MobileLoginClose = [this] { BindingBackBtn->SetActive(false); };
  BindingBackBtn->SetActive(true);
  BindingBackBtn->SetSiblingIndex(-1);
}

void EnglishLoginBehaviour::CloseBinding() {
  if (binding) binding->onCloseMobileLogin();
}

// ---- Handling the result of a login ----

EnglishLogins::Success EnglishLoginBehaviour::Success() {
  // Holds a reference that can be checked, so an answer that arrives after the screen has closed
  // is dropped.
  return [self = Ref(this)](const UserInfo& account) {
    if (self) self->LoginSuccess(account);
  };
}

void EnglishLoginBehaviour::Refuse(std::string message, TextAnchor align) {
  ShowMsg(std::move(message), {}, align);
  // From now on KnowsLearner returns false, so another tap offers a new login instead of repeating
  // the refused one.
  isRefused = true;
  CloseBinding();  // closes the panel that binds a phone number, which would hide the login panel opened next
  OpenPhonePanel();
  CloseMobileContent->SetActive(true);
}

void EnglishLoginBehaviour::LoginSuccess(const UserInfo& account) {
  // This comes before anything is stored, so a refused account doesn't replace the present one.
  if (account.IsTooManyDevice)
    return Refuse(TooManyDevicesMessage(std::to_string(account.UserId)), TextAnchor::MiddleLeft);
  // Must be worked out before SetUserInfo overwrites the stored id, or every account would look
  // known. If 12 is stored and 15 logs in, isKnown is false and learner 12 is logged out first.
  const bool isKnown = EnglishMembership.IsLogin() && EnglishMembership.UserId() == account.UserId;
  if (EnglishMembership.IsLogin() && !isKnown) ApplicationUtil::LoginOutMember();
  EnglishMembership.SetUserInfo(account);
  UserDefaultKey::MainNewScenePageIndex.Set(1);
  ShowLoading("同步学习进度");
  ShowLoading("正在加载...");
  // A learner who was logged in before doesn't need the server's list of lessons to go on. The English
  // sub-app fetches it again when it opens.
  const std::function<void(bool, std::string)> goOn = [self = Ref(this), isKnown](bool isOk, auto message) {
    HideLoading();
    if (!self) return;
    if (!isOk && !isKnown) return ShowMsg(message);
    OpenCentre();
  };
  // A known learner waits only briefly; the failure given here as a substitute result still lets
  // goOn continue. A new learner has to wait for the real result, and a failure keeps them on this
  // screen.
  EnglishLoginJump::UpdateProgress(isKnown ? WaitBriefly(goOn, false, {}) : goOn);
}

// Reached after the progress update, or directly from VerifyToken when the learner may play
// without the server. It uses nothing of the screen's own state.
void EnglishLoginBehaviour::OpenCentre() {
  SwitchTo(AppType::English, UiChange::Always);
  PackageSceneHelper::LoadScene("PinYinMainNewScene", true);
}

}  // namespace sprout
