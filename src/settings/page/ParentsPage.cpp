/*
 * Carries out what the buttons of a parents' page ask for. Awake() finds the page's parts and
 * Start() fills them, so the other methods may be used only after that. A tap on the exit button
 * leads guests to a choice that can start the binding of a phone number, and other users to a
 * question and then to LogOut(). Actions given to dialogs hold a Ref to the page and test it,
 * because the page may be gone when they run.
 */
#include "settings/page/ParentsPage.h"

#include "accounts/ExpiredLogin.h"
#include "accounts/centre/CommonMergeManager.h"
#include "accounts/consent/SlidingDialog.h"
#include "engine/device/HostDevice.h"
#include "engine/scene/Template.h"
#include "navigation/PhoneBinding.h"
#include "platform/ApplicationUtil.h"
#include "platform/PreferenceKeys.h"
#include "settings/learning/LearningSettingCtrl.h"
#include "settings/page/Dialogs.h"
#include "ui/GameManager.h"

namespace sprout {

void ParentsPage::Awake() {
  frame = object->Get<ParentsFrame>();
  learning = object->GetBelow<LearningSettingCtrl>(true);
  btnRealName = object->GetBelow<RealNameRow>(true);
  GameManager::Instance().HideBtnBack();
}

void ParentsPage::Start() {
  frame->verText->text = "当前版本：v" + HostDevice::Get().Version();
  // Shows the stored value first; StoreRealName() corrects the row if a newer one arrives.
  btnRealName->Show(options.realNameKey.Get() == 1);
  ShowExitCaption();
  InitInfo();
}

void ParentsPage::InitInfo() {
  channelId->text = fmt::format("{}{}", options.channelPrefix, ApplicationUtil::GetChannelId());
  ShowAccountLine();
}

void ParentsPage::ShowAccountLine() {
  if (options.showsAccountLine) frame->ShowAccountLine(options.mobile());
}

void ParentsPage::OnLearningSettingBtn() {
  frame->Show(ParentsPanel::Learning);
  if (learning) learning->Init();
}

void ParentsPage::OnCallCustomerServiceBtn() { CommonMergeManager::ShowWebService(); }
void ParentsPage::OnProtocolCenter() { ParentsDialogs::OpenPrivacyCentre(options.privacyCentre); }
void ParentsPage::OnXinxiOrSdkUrl(int type) { ParentsDialogs::OpenInformationList(type); }

// ---- Verifying the user's real name ----

void ParentsPage::OnRealNameBtn() {
  ParentsDialogs::Open(options.realNameForm, "postCallback", [self = Ref(this)] {
    if (self) self->OnRealNameCallBack();
  });
}

void ParentsPage::OnRealNameCallBack() { StoreRealName(1); }

// Keeps the stored value and the row in step. A value other than 1 is stored unchanged and shown
// as unverified.
void ParentsPage::StoreRealName(int real_verify) {
  options.realNameKey.Set(real_verify);
  btnRealName->Show(real_verify == 1);
}

// ---- Logging out, or binding a phone number for guests ----

bool ParentsPage::IsGuest() const {
  return options.asksGuestsToBind && !PhoneBinding::IsBound(options.mobile());
}

void ParentsPage::ShowExitCaption() { frame->exitText->text = IsGuest() ? "退出/绑定" : "退出"; }

void ParentsPage::OnExitBtn() {
  // Guests are sorted out first, so `exitQuestion` has no effect on them.
  if (IsGuest()) return ShowTouristChoice();
  if (options.exitQuestion == PageOptions::Question::Dialog) return frame->ExitDialog->SetActive(true);
  GameManager::Instance().ShowConfirmBox("是否退出账号", [self = Ref(this)] {
    if (self) self->LogOut();
  });
}

void ParentsPage::ExitDialogBtn(int type) {
  frame->ExitDialog->SetActive(false);
  if (type == 1) LogOut();
}

void ParentsPage::LogOut() {
  // Both marks are set before Leave(), whose default version runs the logout at once.
  if (options.offersLastAccount) {
    UserDefaultKey::IsSignOut.Set(1);
    ApplicationUtil::loginAgainType = LoginAgainType::Due;
  }
  // The function is handed over, not called, so that an override of Leave() can ask about unsaved
  // changes before the logout runs.
  Leave(ApplicationUtil::LoginOutAll);
}

void ParentsPage::ShowTouristChoice() {
  auto* choice = Create("Prefabs/Login/TouristChoice")->Get<TouristChoice>();
  choice->actionConfirm = [self = Ref(this)] {
    if (self) self->TouristChoiceConfirm();
  };
  choice->Show();
}

void ParentsPage::ShowBindPhone() {
  // The partner's page replaces the dialog completely: no answer is registered here, so the
  // caption isn't refreshed by this path.
  if (options.bindsOnPartnerPage && ApplicationUtil::IsKdvChannel()) return PhoneBinding::OpenPartnerPage();
  Object* dialog = ParentsDialogs::Open(options.binding);
  if (!dialog) return;
  PhoneBinding::Answer(*dialog, [self = Ref(this)] {
    if (!self) return;
    // The caption depends on IsGuest(), which can change with the new number: "退出/绑定" then becomes
    // "退出". InitInfo() brings the account line up to date.
    self->ShowExitCaption();
    self->InitInfo();
  });
}

// `channelId` is listed a second time with the name `textChannelId`, so the same field can be
// filled under either name.
DESCRIBE(ParentsPage, Field(userId), Field(channelId), Field(channelId, textChannelId), Method(InitInfo),
         Method(OnUserinfoBtn), Method(OnLearningSettingBtn), Method(OnCustomerServiceBtn),
         Method(OnCallCustomerServiceBtn), Method(OnCustomerServiceBtn2), Method(OnDeleteUserInfoBtn),
         Method(OnProtocolCenter), Method(OnXinxiOrSdkUrl), Method(OnRealNameBtn), Method(OnRealNameCallBack),
         Method(OnBack), Method(OnExitBtn), Method(ExitDialogBtn), Method(ShowTouristChoice),
         Method(ShowBindPhone));

}  // namespace sprout
