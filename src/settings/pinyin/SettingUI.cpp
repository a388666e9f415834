/*
 * Runs the parents' page: it fits the frame to the screen, fills in the version and the learner,
 * and shows the panel for the chosen menu entry while hiding the others. Start opens the "user"
 * panel and sets `isOpen`; from then on, OnEnable returns to that panel when the page is shown
 * again. Exit either asks before logging out or, for a guest without a phone number, offers to
 * bind one by way of the settings panel.
 */
#include "settings/pinyin/SettingUI.h"

#include "accounts/Membership.h"
#include "accounts/centre/CommonMergeManager.h"
#include "engine/device/HostDevice.h"
#include "pinyin/SpellMergeManager.h"
#include "pinyin/home/Panels.h"
#include "pinyin/ui/GameManagerSpell.h"
#include "platform/PreferenceKeys.h"
#include "settings/pinyin/PinyinHome.h"
#include "settings/pinyin/SettingSystemUI.h"

namespace sprout {
namespace {

// With nobody logged in, this is false.
bool IsUnbound() {
  const auto& user = MembershipPinYin.CurLoginUser;
  return user && user->IsGuestUser && user->Mobile.empty();
}

}  // namespace

void SettingUI::Start() {
  // The page closes itself here, so the rest of it needs no filling in.
  if (isShowCup) return ShowOnlyCups();
  textVersion->text = fmt::format("当前版本：V{}{}QD:{}", HostDevice::Get().Version(), isPad ? "\n" : "  ",
                                  ApplicationUtilSpell::GetChannelId());
  FitScreen();
  ShowLearner();
  isOpen = true;
  OnClickMenu("user");
}

void SettingUI::OnEnable() {
  if (isOpen) OnClickMenu("user");
}

// Makes the parents' page smaller on narrow screens, so that its rows fit.
void SettingUI::FitScreen() {
  const Vec2 screen = object->Parent()->Size();
  // On a pad, a width of 960 gives a scale of 0.75. The frame is then made 1280 wide and shrunk by
  // 0.75, so it still fills the screen. Wider screens keep a scale of 1.
  const float scale = std::min(1.f, screen.x / (isPad ? 1280 : DesignWidth));
  frame->SetRect({.size = screen / scale});
  frame->SetLocalScale(scale);
}

// Opens only the panel with the trophies that the child has won, and closes the parents' page.
void SettingUI::ShowOnlyCups() {
  // The panel is put under the page's parent, so that it stays when the page is destroyed.
  pinyin::OpenPanel("Prefabs/Main/PanelCup", object->Parent());
  onClickClose();
}

void SettingUI::ShowLearner() {
  exitText->text = IsUnbound() && UserDefaultKey::IsKdvLogin.Get() == 0 ? "退出/绑定" : "退出";
  const auto& user = MembershipPinYin.CurLoginUser;
  if (!user) return;
  // An empty nickname leaves the text as it is.
  if (!user->NickName.empty()) textName->text = user->NickName;
  UserServicePinYin::DisplayPortrait(user->IsSystemAvatar, user->Avatar, portrait);
}

void SettingUI::OnClickMenu(std::string name) {
  static constexpr std::pair<std::string_view, void (SettingUI::*)()> Panels[] = {
      {"user", &SettingUI::onClickMenuInfo},
      {"study", &SettingUI::onClickMenuStatus},
      {"cup", &SettingUI::OnClickCup},
      {"system", &SettingUI::onClickMenuSystem},
      {"service", &SettingUI::onClickMenuKfService}};
  // Leaving has no panel, so the highlight stays where it was. A name that is missing from the
  // table changes nothing.
  if (name == "exit") return Exit();
  for (const auto& [entry, show] : Panels) {
    if (entry != name) continue;
    for (Object* tab : menu->Children()) tab->Child("highlight")->SetActive(tab->Name() == name);
    (this->*show)();
  }
}

void SettingUI::ShowPanel(const Object* shown) {
  for (Object* panel : {pannelInfo, pannelStatus, pannelCup, panelSystem, pannelService, pannelApp})
    panel->SetActive(panel == shown);
}

// The music stops while the service page is open; WebServiceCloseCallback starts it again.
void SettingUI::onClickMenuService() {
  CommonMergeManager::ShowWebService();
  StopMainBgAudio(true);
}

void SettingUI::ShowMessages() { pinyin::OpenPanel("Prefabs/Main/PanelMessageList", PinyinHome::Popups()); }

void SettingUI::WebServiceCloseCallback() {
  btnClose->SetActive(true);
  StopMainBgAudio(false);
}

void SettingUI::StopMainBgAudio(bool isStop) { PinyinHome::PlayMusic(!isStop); }

// Logs out without asking, unlike Exit.
void SettingUI::onClickMenuLoginOut() { MembershipPinYin.LoginOut(); }

void SettingUI::Exit() {
  const Action bind = [self = Ref(this)] {
    if (self) self->ShowBindPhone();
  };
  if (IsUnbound()) return pinyin::ShowGuestBindTips(object->Parent(), bind, isPad);
  GameManagerSpell::Provide().ShowConfirmBox("是否退出账号",
                                             [] { SpellMergeManager::getInstance().LoginOut(); });
}

// Uses the component on `panelSystem` even while another panel is shown.
void SettingUI::ShowBindPhone() { panelSystem->Get<SettingSystemUI>()->ShowBindMobile(); }

DESCRIBE(SettingUI, Field(frame), Field(menu), Field(btnClose), Field(pannelInfo), Field(pannelStatus),
         Field(pannelCup), Field(panelSystem), Field(pannelService), Field(pannelApp), Field(textVersion),
         Field(exitText), Field(textName), Field(portrait), Field(isPad), Field(isShowCup),
         Method(OnClickMenu), Method(onClickMenuApp), Method(ShowMessages), Method(onClickMenuService),
         Method(WebServiceCloseCallback), Method(StopMainBgAudio), Method(onClickMenuLoginOut),
         Method(CheckUserInfoChange), Method(onClickClose));

}  // namespace sprout
