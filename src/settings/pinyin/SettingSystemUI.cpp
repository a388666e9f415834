/*
 * Fills the settings panel from the stored preferences and the logged-in account, and writes
 * changes back as they are made. A tapped switch goes through OnSlideValueChange, which may ask
 * first, to SlideValueChange, which flips the stored value and redraws the switches from storage.
 * A table ties the name of each switch's object to its preference. Binding a phone number and
 * resetting the course wait for answers that may come after the panel is gone, so their callbacks
 * check for the panel before they touch it.
 */
#include "settings/pinyin/SettingSystemUI.h"

#include "accounts/Membership.h"
#include "accounts/consent/AgreementPages.h"
#include "engine/ui/Slider.h"
#include "navigation/PhoneBinding.h"
#include "pinyin/home/Panels.h"
#include "pinyin/progress/ProgressService.h"
#include "pinyin/ui/GameManagerSpell.h"
#include "platform/MsgConst.h"
#include "platform/PhoneNumbers.h"
#include "platform/PreferenceKeys.h"
#include "settings/pinyin/PinyinHome.h"
#include "settings/pinyin/SettingUI.h"
#include "settings/rows/SettingRows.h"

namespace sprout {
namespace {

using namespace AppConstSpell;

constexpr int MinutesPerStep = 30, UsualMinutes = 60;

struct Switch {
  std::string_view name;  // name of the object that shows the switch
  PreferenceKey<int> key;
  int inForce;  // the setting's value as long as parents haven't changed it
  // The question that parents must confirm before the switch is turned on; if empty, there is none.
  std::string_view warning = {};

  bool IsOn() const { return key.Get(inForce) != 0; }
};

// The names must match the objects in the panel and the strings that SlideValueChange compares.
const Switch Switches[] = {
    {"LevelLimitSlider", UserDefault_SettingLevelLimit, 0,
     "为了保护宝宝视力、防止孩子沉迷游戏， 建议不开启关卡无限制。"},
    {"VerifyDownloadIn4GSlider", UserDefault_Setting4GAlert, 1,
     "为保护流量，4G网络环境中下载关卡资源会弹出家长验证。"},
    {"AutoDownloadIn4GSlider", UserDefault_Setting4GBgDownload, 0,
     "开启该功能后，在4G网络环境下，系统会自动下载游戏关卡资源。建议流量无限制的用户开启。"},
    {"BackgroundMusicSlider", UserDefault_SettingPlayBgAudio, 1},
    {"TrainBackgroundMusicSlider", Spell_Course_Bg_Audio_Switch, 0},
    {"FishTankSlider", UserDefaultKey::IsFishTankShow, 1},
};

const Switch* Find(std::string_view name) {
  const auto found = std::ranges::find(Switches, name, &Switch::name);
  return found == std::end(Switches) ? nullptr : found;
}

GlobalUi& Ui() { return GameManagerSpell::Provide(); }

}  // namespace

void SettingSystemUI::Start() {
  // The reset button's parent is shown only if somebody is logged in, because OnClickReset reads
  // the reset count from the account.
  resetBtn->object->Parent()->SetActive(MembershipPinYin.CurLoginUser.has_value());
  // Turns minutes into a position: 60 minutes give position 2. The marks are then drawn with
  // `false`, so opening the panel doesn't store the play time again.
  restTimeLimitSlider->SetSilently(float(UserDefaultKeySpell::TimeLimit.Get(UsualMinutes) / MinutesPerStep));
  // Draws the slider's knob in front of the marks on its track.
  restTimeLimitSlider->knob.get()->SetSiblingIndex(-1);
  RestTimeSliderOnValueChange(false);
  ShowSwitches();
  RefreshMobile();
  // This also stores the suffix again, so that it matches the stored mode.
  OnClickSpeakMode(UserDefault_SettingOSpeakMode.Get());
  levelSkip->Show(LevelSkipSwitch.Get());
}

// ---- Switches and the slider for the play time ----

void SettingSystemUI::RestTimeSliderOnValueChange(bool isOnChange) {
  const int position = int(restTimeLimitSlider->value.get());
  int place = 0;
  // At position 2, the marks for 30 and 60 are on and those for 90 and 120 are off.
  for (Object* mark : {image_30, image_60, image_90, image_120}) mark->SetActive(++place <= position);
  if (!isOnChange) return;
  // Position 3 stores 90. This comes before the message, so that a listener that reads the
  // preference finds the new play time.
  UserDefaultKeySpell::TimeLimit.Set(position * MinutesPerStep);
  Bus::Send(MsgConstSpell::RestTimeLimitChange);
}

void SettingSystemUI::ShowSwitches() {
  for (const Switch& one : Switches) object->FindBelow(one.name)->Get<SettingSwitch>()->Show(one.IsOn());
}

// Asks only if the switch is off and has a warning; turning it off again needs no answer. An
// unknown name goes on to SlideValueChange, which ignores it.
void SettingSystemUI::OnSlideValueChange(std::string type) {
  const Switch* tapped = Find(type);
  if (!tapped || tapped->IsOn() || tapped->warning.empty()) return SlideValueChange(type);
  // The answer comes later, so the callback holds its own copy of `type` and checks that the panel
  // still exists.
  const Action flip = [self = Ref(this), type] {
    if (self) self->SlideValueChange(type);
  };
  Ui().ShowConfirmBox(std::string(tapped->warning), flip, {}, TextAnchor::MiddleCenter, "开启", "关闭",
                      "提示");
}

void SettingSystemUI::SlideValueChange(std::string type) {
  const Switch* flipped = Find(type);
  if (!flipped) return;
  // IsOn reads the preference anew on each call, so after this line it returns the new value.
  flipped->key.Set(!flipped->IsOn());
  ShowSwitches();
  if (type == "BackgroundMusicSlider") PlayBgAudioValueChange(flipped->IsOn());
  if (type == "FishTankSlider") onRefreshMainUI();
}

void SettingSystemUI::onRefreshMainUI() { PinyinHome::ShowFishTank(); }

// Stores the value but, unlike SlideValueChange, doesn't redraw the switch.
void SettingSystemUI::LevelLimitValueChange(bool value) { UserDefault_SettingLevelLimit.Set(value); }
void SettingSystemUI::Alert4GValueChange(bool value) { UserDefault_Setting4GAlert.Set(value); }
void SettingSystemUI::BgDownloadValueChange(bool value) { UserDefault_Setting4GBgDownload.Set(value); }

void SettingSystemUI::PlayBgAudioValueChange(bool value) {
  UserDefault_SettingPlayBgAudio.Set(value);
  PinyinHome::PlayMusic(value);
}

void SettingSystemUI::OnClickSpeakMode(int mode) {
  UserDefault_SettingOSpeakMode.Set(mode);
  // The suffix must follow the mode: mode 1 stores "_wo", as does any other mode except 0.
  UserDefault_Subfix_Wo.Set(mode == 0 ? "" : "_wo");
  speakMode->Show(mode);
}

void SettingSystemUI::OnLevelSkip(int state) {
  LevelSkipSwitch.Set(state);
  levelSkip->Show(state);
}

// ---- The phone number that is bound to the account ----

std::string SettingSystemUI::phoneNumberSwitch(const std::string& sourceNum) {
  return ApplicationUtil::ReturnPhoneNO(sourceNum);
}

// Without a logged-in user this must return early, because CheckResetCount reads the account. The
// button for binding shows only while the account has no number.
void SettingSystemUI::RefreshMobile() {
  const auto& user = MembershipPinYin.CurLoginUser;
  if (!user) return;
  btnMobile->SetActive(user->Mobile.empty());
  textMobile->text = user->Mobile.empty() ? "" : phoneNumberSwitch(user->Mobile);
  CheckResetCount();
}

void SettingSystemUI::onShowMobile(Action action) {
  if (ApplicationUtil::IsKdvChannel()) return PhoneBinding::OpenPartnerPage();
  Object* dialog = Create("Prefabs/Vip/SpellBindngPhone", PinyinHome::Popups());
  // The dialog belongs to the home screen's popups, so this panel may be gone when a number is
  // bound. The home screen is updated and `action` runs even then.
  PhoneBinding::Answer(*dialog, [self = Ref(this), action = std::move(action)] {
    PinyinHome::ShowLearner();
    ProgressService::SyncWithCloud([](bool isMerged) {
      if (isMerged) PinyinHome::ShowProgress();
    });
    if (self) {
      self->RefreshMobile();
      self->object->GetAbove<SettingUI>()->ShowLearner();
    }
    if (action) action();
  });
}

// ---- Resetting the pinyin course ----

void SettingSystemUI::CheckResetCount() { SetRestCount(MembershipPinYin.CurLoginUser->ResetCount); }

void SettingSystemUI::SetRestCount(int count) {
  resetBtn->interactable = count > 0;
  resetCountText->text = fmt::format("剩余{}次", count);
}

// Only opens the question; the reset itself starts in OnClickSure.
void SettingSystemUI::OnClickReset() {
  if (MembershipPinYin.CurLoginUser->ResetCount > 0) resetStudyProgress->SetActive(true);
}

void SettingSystemUI::OnClickSure() {
  OnClickCancel();
  Ui().ShowLoading("正在重置课程");
  const std::string learner = MembershipPinYin.UserId();
  StudyDalSpell::ResetStudyProgress(learner, [self = Ref(this), learner](const ApiIntValueInfo& left) {
    Ui().HideLoading();
    if (!left) return Ui().ShowMsg(left.ErrMsg.empty() ? "重置课程失败！" : left.ErrMsg);
    // Another learner may have logged in while the request ran. The number of resets left belongs
    // to the first one and must not be written into the other account.
    if (learner != MembershipPinYin.UserId()) return;
    MembershipPinYin.CurLoginUser->ResetCount = left.Data;
    if (self) self->CheckResetCount();
    PinyinHome::ShowProgress();
    Ui().ShowMsg("重置课程成功");
  });
}

// ---- Opening other screens from the settings ----

void SettingSystemUI::OnShowCache() { pinyin::OpenPanel("Prefabs/Main/PanelCache", PinyinHome::Popups()); }

void SettingSystemUI::OnShowProtocol() {
  pinyin::OpenPanel(isPad ? "Prefabs/Pad/Setting/protocolCenterPad" : "Prefabs/Setting/protocolCenterSpell",
                    PinyinHome::Popups());
}

// "sdk" opens the policy page at one of its sections; any other value opens the page about other
// parties.
void SettingSystemUI::OnSdkOrPersonInfo(std::string value) {
  const bool isSdk = value == "sdk";
  const std::string address = isSdk ? AgreementUrl("shizi", AgreementPage::Policy) + "#id_12"
                                    : AgreementUrl("shizi", AgreementPage::OtherParties);
  OpenAgreement(PinyinHome::Popups(), address, isSdk ? "SDK共享清单" : "已收集个人信息清单",
                PinyinAgreementPanel(isPad));
}

DESCRIBE(SettingSystemUI, Field(restTimeLimitSlider), Field(image_30), Field(image_60), Field(image_90),
         Field(image_120), Field(speakMode), Field(levelSkip), Field(btnMobile), Field(resetStudyProgress),
         Field(textMobile), Field(resetCountText), Field(resetBtn), Field(isPad),
         Method(RestTimeSliderOnValueChange), Method(OnSlideValueChange), Method(LevelLimitValueChange),
         Method(Alert4GValueChange), Method(BgDownloadValueChange), Method(PlayBgAudioValueChange),
         Method(OnClickSpeakMode), Method(OnLevelSkip), Method(RefreshMobile), Method(ShowBindMobile),
         Method(OnClickReset), Method(OnClickCancel), Method(OnClickSure), Method(OnShowCache),
         Method(OnShowProtocol), Method(OnSdkOrPersonInfo));

}  // namespace sprout
