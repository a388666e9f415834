/*
 * Runs the login screen from its welcome to the choice of a login. Start prepares the device and
 * the stored settings and launches the animation; when the title's sound ends, ShowBegin reveals
 * the buttons. A tap on the start button plays another sound, after which GoOn picks the login
 * from what Membership knows about the learner. The sound and login callbacks hold a Ref to the
 * screen and check it, since the screen may be gone by then.
 */
#include "accounts/login/LoginBehaviour.h"

#include "accounts/AccountClient.h"
#include "accounts/KnownLogin.h"
#include "accounts/LoginQueues.h"
#include "accounts/Membership.h"
#include "accounts/centre/CommonMergeManager.h"
#include "accounts/consent/AgreementPages.h"
#include "accounts/consent/PlainDialogs.h"
#include "accounts/login/LoginDialogs.h"
#include "engine/device/HostDevice.h"
#include "engine/motion/Tween.h"
#include "engine/scene/Template.h"
#include "engine/skeleton/Armature.h"
#include "engine/text/Text.h"
#include "engine/ui/Image.h"
#include "platform/ApplicationUtil.h"
#include "platform/KeepScreenAwake.h"
#include "platform/MsgConst.h"
#include "platform/PreferenceKeys.h"
#include "resources/lists/LevelCatalogue.h"
#include "ui/AudioHelper.h"
#include "ui/GameManager.h"

namespace sprout {
namespace {

// Start raises `btnLeftTop` by this distance and ShowBegin lowers it by the same, so it ends where
// the scene placed it: from y = -50 it goes to 190 and back to -50.
constexpr float AboveTheScreen = 240;

}  // namespace

void LoginBehaviour::Start() {
  UserDefaultKey::ProtocolIndex.Set(1);
  btnLeftTop->SetAnchoredPosition(btnLeftTop->AnchoredPosition() + Vec2{0, AboveTheScreen});
  consent = Bus::Listen("ConsentToPrivacy", [this] { ConsentToPrivacyUpdate(); });
  btnGuest->SetActive(false);
  ApplicationUtil::loginType = AfterLogin::Home;
  // Here 0 means that this code hasn't run before. The value becomes 1 at once, so the level
  // configuration is deleted the first time and not at each visit.
  if (UserDefaultKey::IsFirstLogin.Get() == 0) {
    UserDefaultKey::IsFirstLogin.Set(1);
    LevelListInfoService::getInstance().DeleteConfig();
  }
  ApplicationUtil::AllowLandscape();
  if (CommonMergeManager::IsPopularize()) HostDevice::TellAndroid("SplashAgreement");
  if (ApplicationUtil::IsDeviceForPad()) HostDevice::TellAndroid("SetCameraProportion");
  KeepScreenAwake();
  GameManager::Instance();
  status = Bus::Listen(MsgConst::UpdatePrivacyStatus, [this](bool isAgree) { UpdatePrivacyStatus(isAgree); });
  UpdatePrivacyStatus(true);
  ReadyLogin().Start();
  StartTask(ShowAnim());
  StartTask(ShowAnimAudio());
  PlayBgAudioLogin();
  textVersion->text =
      fmt::format("版本：V {}    APP备案号：{}", HostDevice::Get().Version(), Setting{"recordNumber"}.Text());
}

void LoginBehaviour::PlayBgAudioLogin() {
  if (ApplicationUtil::EnablePlayBgAudio()) audioBg->Play();
  else audioBg->Stop();
}

void LoginBehaviour::ConsentToPrivacyUpdate() { privacyStatus = UserDefaultKey::ProtocolIndex.Get(); }

// The pauses add up: the parts appear after 0.5, 0.8, 1.3, 1.6 and 2.8 seconds, and the title's
// sound starts after 3.1. ShowBegin has to stay in the sound's callback, or the buttons would
// appear before the welcome is over.
Task LoginBehaviour::ShowAnim() {
  const std::pair<double, Ref<Object>> parts[] = {
      {0.5, zef}, {0.3, fish}, {0.5, plane2}, {0.3, plane1}, {1.2, title}};
  for (auto& [pause, part] : parts) {
    co_await Seconds{pause};
    part->SetActive(true);
  }
  co_await Seconds{0.3};
  AudioHelper::PlayAudio(audioDub, "Login/login_title", [self = Ref(this)] {
    if (self) self->ShowBegin();
  });
}

Task LoginBehaviour::ShowAnimAudio() {
  AudioHelper::PlayAudio(audioDub, "Login/login_zef_fly");
  co_return;
}

// A learner counts as known if logged in and also a guest, the owner of a phone number or marked
// by `kdvBtnStatus`. Everyone else gets `begin` instead of `beginSatr`.
void LoginBehaviour::ShowBegin() {
  const bool known = Membership.IsLogin() && (UserDefaultKey::kdvBtnStatus.Get() == 1 ||
                                              !Membership.Mobile().empty() || Membership.Guest());
  (known ? beginSatr : begin)->SetActive(true);
  // The login can be skipped only if a learner is already logged in.
  if (btnSkip) btnSkip->SetActive(Membership.IsLogin());
  // Whether the learner is a guest, who may still log in with a phone number.
  const bool isGuest = Membership.Mobile().empty();
  if (btnLoginType)
    btnLoginType->SetActive((!Membership.IsLogin() || isGuest) && !ApplicationUtil::IsKdvChannel());
  // Replaces the mascot's waving by its idle animation.
  if (auto* panda = zef->GetBelow<Armature>()) panda->Play("idle");
  HostDevice::TellAndroid("PlayLoginBgm");
  const Vec2 above = btnLeftTop->LocalPosition();
  MoveLocalTo(btnLeftTop, above - Vec2{0, AboveTheScreen}, {.time = 0.5f, .ease = Ease::Linear});
}

void LoginBehaviour::ClickBegin() {
  // The flag is set and its old value tested in one step, so further taps are ignored until GoOn
  // clears it after the sound.
  if (std::exchange(isStarting, true)) return;
  privacyStatus = UserDefaultKey::ProtocolIndex.Get();
  AudioHelper::PlayAudio(audioDub, "Login/login_click", [self = Ref(this)] {
    if (self) self->GoOn();
  });
}

// The order matters: on a manufacturer's tablet, that login comes first even if the account has a
// phone number. An account that is neither a guest's nor has a number ends at ShowLogin1, as if
// nobody were logged in. The flag is cleared first, so that the start button works again if the
// login fails.
void LoginBehaviour::GoOn() {
  isStarting = false;
  if (ApplicationUtil::IsKdvChannel() && Membership.IsLogin()) KdvLigin();
  else if (Membership.IsLogin() && Membership.Guest()) ClickGuest();
  else if (Membership.IsLogin() && !Membership.Mobile().empty())
    LoginFlow::Get().LoginAgain(Membership.Mobile());
  else ShowLogin1();
}

void LoginBehaviour::ShowLogin1() {
  if (!TellOfLogout()) OpenMobileLogin();
}

// Ignored while the start sound plays, because GoOn may open a login of its own afterwards.
void LoginBehaviour::ClickLoginType() {
  if (!isStarting && !FindFirst<LoginTypeBehaviour>()) Create("Prefabs/Login/CanvasLoginType");
}

void LoginBehaviour::ClickGuest() {
  if (!TellOfLogout()) LoginAsGuest();
}

// If the login isn't done, the dialog about too many devices opens, and its switch button logs out
// before ShowLogin1 runs. `self` is checked again there, since the screen may close while the
// dialog is open.
void LoginBehaviour::KdvLigin() {
  LoginFlow::Get().PartnerLoginAgain(Membership.Mobile(), [self = Ref(this)](bool done) {
    if (done || !self) return;
    OpenTooManyDevices([self] {
      if (self) self->ShowLogin1();
    });
  });
}

// Changes the screen's own state and picture but stores nothing. ClickPrivacy stores the choice as
// well, and ClickBegin reads it back.
void LoginBehaviour::UpdatePrivacyStatus(bool isAgree) {
  privacyStatus = isAgree ? 1 : 0;
  btnPrivacy->SetPicture(isAgree ? sPrivacyOn : sPrivacyOff);
}

void LoginBehaviour::ClickPrivacy() {
  const bool isAgree = privacyStatus != 1;
  UserDefaultKey::ProtocolIndex.Set(isAgree);
  UpdatePrivacyStatus(isAgree);
}

void LoginBehaviour::ClickSkin() {
  if (privacyStatus != 1) return;
  if (Membership.IsLogin() && RefusalOf(AppType::Chinese).empty()) SuccessLogin().Start();
  // Without a login, or if the back end has refused it, the skip button acts like the start button.
  else ClickBegin();
}

void LoginBehaviour::ClickHyperlinks(int index) {
  const Agreement page = LoginAgreement(index);
  OpenAgreement(object, page.url, page.title);
}

// The link is built only after the parental gate is passed. `channel_id=` follows the stored
// address directly, so that address has to end with "?" or "&".
void LoginBehaviour::ClickShare() {
  GameManager::Instance().ShowParentalgate([self = Ref(this)] {
    if (!self) return;
    const std::string url =
        fmt::format("{}channel_id={}", UserDefaultKey::ShareAppUrl.Get(), ApplicationUtil::GetChannelId());
    CallOnObject(self->object, "ShowShareUrlUI",
                 {self->object, url, UserDefaultKey::ShareAppTitle.Get(),
                  UserDefaultKey::ShareAppDescription.Get(), UserDefaultKey::ShareAppImage.Get()});
  });
}

void LoginBehaviour::ClickService() {
  GameManager::Instance().ShowParentalgate([] { CommonMergeManager::ShowWebService(); });
}

void LoginBehaviour::ClickReport() { OfferReportCentre(); }

DESCRIBE(LoginBehaviour, Field(btnPrivacy), Field(sPrivacyOff), Field(sPrivacyOn), Field(audioBg),
         Field(audioDub), Field(title), Field(begin), Field(beginSatr), Field(fish), Field(zef),
         Field(plane1), Field(plane2), Field(btnGuest), Field(btnLeftTop), Field(textVersion),
         Method(ClickBegin), Method(ClickGuest), Method(ClickSkin), Method(ClickPrivacy),
         Method(ClickShowPrivacy), Method(ClickHyperlinks), Method(ClickLink), Method(ClickShare),
         Method(ClickService), Method(ClickReport), Method(ClickReport2), Method(WebServiceCloseCallback),
         Field(btnSkip), Field(btnLoginType), Method(ClickLoginType));

}  // namespace sprout
