/*
 * Adapts the common home screen to three editions by overriding some of its steps and handing the
 * rest back to HomeScreen. The first chooses in Awake between an introductory film and the home,
 * and holds back onStart until the film has closed. The second checks the account whenever it is
 * enabled; the answer arrives later and sets isTooMany, which OnClick consults before it lets a
 * button work. The third opens the literacy sub-app itself and offers downloads. Callbacks that
 * use the screen hold a Ref to it and test that first, because the screen may be gone when they
 * run.
 */
#include "startup/home/OtherHomes.h"

#include <set>

#include "accounts/ExpiredLogin.h"
#include "accounts/Membership.h"
#include "accounts/centre/CommonAssistDal.h"
#include "accounts/centre/CommonMergeManager.h"
#include "accounts/consent/PlainDialogs.h"
#include "engine/device/HostDevice.h"
#include "engine/files/Digest.h"
#include "engine/scene/Template.h"
#include "literacy/login/LiteracyLogin.h"
#include "pinyin/SpellMergeManager.h"
#include "platform/AppConst.h"
#include "platform/ApplicationUtil.h"
#include "platform/PreferenceKeys.h"
#include "startup/home/VersionHint.h"
#include "ui/GameManager.h"
#include "ui/SwitchTo.h"
#include "video/overlays/GuideVideos.h"

namespace sprout {

// Shows either the film or the home, never both. Preferences link one start with the next: if
// OpenAppNum is 4 and no film is due, ScheduleVideo stores 5, and the film is due once the counter
// reads 5. If this screen isn't opened during start 5, the numbers differ at start 6 and the film
// is planned again, for 7.
void MainNewSceneControllerKVC::Awake() {
  HomeScreen::Awake();
  LogInfo("openAppNum == {}", UserDefaultKey::OpenAppNum.Get());
  LogInfo("needShowVideoOpenAppNum == {}", UserDefaultKey::NeedShowVideoOpenAppNum.Get());
  bool isDue = IsVideoDue();
  if (CanvasViedo) CanvasViedo->SetActive(isDue);
  if (CanvasObj) CanvasObj->SetActive(!isDue);
  if (!isDue) return ScheduleVideo();
  // The stored number is cleared before the test of `self`, so that it happens even if the screen
  // has gone. After that the callback makes up for the onStart that Start has left out.
  CanvasViedo->Get<MainPlayerVideoCtl>()->videoCloseAction = [self = Ref(this)] {
    UserDefaultKey::NeedShowVideoOpenAppNum.Set(0);
    if (!self) return;
    if (self->CanvasObj) self->CanvasObj->SetActive(true);
    self->onStart();
  };
}

// False without a film canvas, so Awake can use CanvasViedo untested once this has returned true.
bool MainNewSceneControllerKVC::IsVideoDue() const {
  return CanvasViedo && UserDefaultKey::IsShowMainVideo.Get() == 0 &&
         UserDefaultKey::NeedShowVideoClass.Get() == 1 &&
         UserDefaultKey::OpenAppNum.Get() == UserDefaultKey::NeedShowVideoOpenAppNum.Get();
}

// Plans the introductory film for the next start of the application. At the first start there are enough new
// things to see. If the film isn't watched to its end, it is planned again.
void MainNewSceneControllerKVC::ScheduleVideo() {
  if (UserDefaultKey::IsShowMainVideo.Get() != 0) return;
  UserDefaultKey::NeedShowVideoClass.Set(1);
  UserDefaultKey::NeedShowVideoOpenAppNum.Set(UserDefaultKey::OpenAppNum.Get() + 1);
}

void MainNewSceneControllerKVC::Start() {
  // Awake has run by now, so an active film canvas means that the film is showing. onStart then
  // waits for videoCloseAction; calling it here too would run it twice and open its dialogs over
  // the film.
  if (CanvasViedo && CanvasViedo->IsActiveItself()) return;
  LogInfo("onStart！");
  onStart();
}

void MainNewSceneControllerKVC::onStart() {
  HomeScreen::onStart();
  if (UserDefaultKey::EnableUpdate.Get() == 1 && VersionHint::IsOld(UserDefaultKey::SettingVer.Get()))
    CreateDialog("Prefabs/Home/VersionHintChinese", 0.75f);
}

void MainNewSceneControllerKVC::ReportStart() {
  HomeScreen::ReportStart();
  CommonAssistDal::CenterAppStart();
}

DESCRIBE(MainNewSceneControllerKVC, Base(HomeScreen), Field(CanvasViedo), Field(CanvasObj));

// Starts two independent checks and doesn't wait for either. The login check can lock the buttons
// through isTooMany; the status query can log the user out. Until the refresh ends, a wanted
// partner button depends on the channel; afterwards kdvBtnStatus alone decides.
void MainNewSceneControllerKDV::OnEnable() {
  if (btnActivity) btnActivity->SetActive(UserDefaultKey::enableActivityEntry.Get() == 1);
  ResumeWalk();
  ChineseMergeManagerKdv::getInstance().OnChineseLoginKdv(Membership.Mobile(), [self = Ref(this)](bool ok) {
    if (self) self->TakeLoginCheck(ok);
  });
  if (UserDefaultKey::kdvBtnStatus.Get() == 1) ShowPartnerButton(ApplicationUtil::IsKdvChannel());
  std::string mobile = CommonMembership::Mobile();
  if (mobile.empty()) {
    GoKdvRefresh();
  } else {
    // A false answer logs out even if this screen has gone, as that doesn't need the screen.
    // Without a mobile number there is nothing to ask about, so the refresh starts at once.
    CommonAssistDal::KdvQueryStatus(mobile, HostDevice::Ask("getMachineId"), [self = Ref(this)](bool holds) {
      if (!holds) ApplicationUtil::LoginOutAll();
      else if (self) self->GoKdvRefresh();
    });
  }
  InitUserInfo();
}

void MainNewSceneControllerKDV::onStart() {
  HomeScreen::onStart();
  if (VersionHint::IsOld(UserDefaultKey::kdvVer.Get())) CreateDialog("Prefabs/Home/VersionHint", 0.75f);
}

// Works in both directions: a later check that succeeds unlocks the buttons again.
void MainNewSceneControllerKDV::TakeLoginCheck(bool ok) {
  isTooMany = !ok;
  if (isTooMany) KdvLoginOut();
}
void MainNewSceneControllerKDV::KdvLoginOut() const {
  Object* dialog = Create("Prefabs/Common/KdvTooMany");
  // Logging out is left to the dialog's SwitchAction, so showing the dialog doesn't yet end the
  // login.
  if (auto* box = dialog ? dialog->Get<KdvTooMany>() : nullptr)
    box->SwitchAction = ApplicationUtil::LoginOutAll;
}
void MainNewSceneControllerKDV::ShowPartnerButton(bool isWanted) const {
  if (btnKdv) btnKdv->SetActive(isWanted);
}

void MainNewSceneControllerKDV::GoKdvRefresh() {
  // The status is read inside the callback, so the value that counts is the one after all logins,
  // not the one at the call.
  CommonMergeManager::StartAllUserLogin([self = Ref(this)] {
    LogInfo("五门登录完成！");
    if (self) self->ShowPartnerButton(UserDefaultKey::kdvBtnStatus.Get() == 1);
  });
}

void MainNewSceneControllerKDV::GoKdvSpecial() {
  // Reads the mobile number when it runs, not when it is created, so after a binding the address
  // contains the number just bound. It captures nothing and therefore works without the screen.
  auto open = [] {
    if (!HostDevice::Get().IsAndroid()) return;
    std::string address =
        fmt::format("{}?user_id={}&mobile={}&device={}&mac={}", UserDefaultKey::kdvHtmlUrl.Get(),
                    Membership.UserId(), EscapeUrl(CommonMembership::Mobile()),
                    EscapeUrl(HostDevice::Ask("getMachineId")), EscapeUrl(HostDevice::Ask("getMacWifiId")));
    HostDevice::Get().Call("GoKdvSpecial", std::array{Value(address)});
  };
  if (!CommonMembership::Mobile().empty()) return open();
  auto refresh = [self = Ref(this)] {
    if (self) self->InitUserInfo();
  };
  // The first callback opens the partner's page and refreshes the user's details; the second only
  // refreshes them.
  OpenBinding(
      "Prefabs/Vip/BindngPhoneGuessVivo",
      [open, refresh] {
        open();
        refresh();
      },
      refresh);
}

void MainNewSceneControllerKDV::GoKdvSongAppLogin() {
  LogInfo("儿歌登录");
  CommonMergeManager::SongAppLogin(CommonMembership::Mobile());
}

void MainNewSceneControllerKDV::OnClick(const std::string& tag) {
  static const std::set<std::string_view> free{"setting", "kefu", "chinese", "song", "left", "right"};
  // While isTooMany is set, "math" only brings up the dialog, "left" still reaches HomeScreen, and
  // "chinese" takes its own branch below. Otherwise "chinese" goes to HomeScreen like most tags.
  if (isTooMany && !free.contains(tag)) return KdvLoginOut();
  if (tag == "song") {
    HostDevice::TellAndroid("GoToScore", {"com.odnla.morvalune", AppConst::SongLoadUrl.Text()});
  } else if (isTooMany && tag == "chinese") {
    // Must come first, so that GameManager and the stored page stay untouched if another
    // application takes over. The login below reports to TakeLoginCheck, which makes this button a
    // way out of the locked state.
    if (LeadsElsewhere(AppType::Chinese)) return SpellGoOtherApp();
    GameManager::DestoryInstance();
    SwitchTo(AppType::Chinese, UiChange::None);
    UserDefaultKey::MainNewScenePageIndex.Set(SubApps::Chinese.homePage);
    ChineseMergeManagerKdv::getInstance().OnChineseLogin(Membership.Mobile(), [self = Ref(this)](bool ok) {
      if (self) self->TakeLoginCheck(ok);
    });
  } else if (tag != "free") {
    HomeScreen::OnClick(tag);
  }
}
DESCRIBE(MainNewSceneControllerKDV, Base(HomeScreen), Field(btnKdv), Method(GoKdvSongAppLogin));

void PYMainNewSceneController::Awake() {
  HomeScreen::Awake();
  SpellMergeManager::getInstance().SpellGmInit();
  SetDownloadBtn();
}

void PYMainNewSceneController::SetDownloadBtn() {
  const std::pair<Ref<Object>, std::string_view> buttons[] = {{btnAbc, ApplicationUtil::AppEnglish},
                                                              {btnSpell, ApplicationUtil::AppSpell},
                                                              {btnChinese, ApplicationUtil::AppChinese},
                                                              {btnMath, ApplicationUtil::AppMath},
                                                              {btnKnow, ApplicationUtil::AppKnow}};
  // Outside the "Huawei" configuration all these buttons are hidden. Within it, the one for
  // fromApp is left out: if that is AppMath, the other four are shown. Buttons that the scene
  // lacks are skipped.
  for (auto& [button, app] : buttons)
    if (button) button->SetActive(UmConfigTag == "Huawei" && app != fromApp);
}

void PYMainNewSceneController::OnClick(const std::string& tag) {
  if (tag == "free") return;
  if (tag != "chinese") return HomeScreen::OnClick(tag);
  // Only a sub-app that opens inside this application gets past this line, so the interface and
  // the stored page change only then.
  if (LeadsElsewhere(AppType::Chinese)) return SpellGoOtherApp();
  SwitchTo(AppType::Chinese, UiChange::Always);
  UserDefaultKey::MainNewScenePageIndex.Set(SubApps::Chinese.homePage);
  ChineseMergeManager::getInstance().OnChineseLogin(CommonMembership::Mobile());
}
DESCRIBE(PYMainNewSceneController, Base(HomeScreen), Field(btnAbc), Field(btnSpell), Field(btnChinese),
         Field(btnMath), Field(btnKnow));

}  // namespace sprout
