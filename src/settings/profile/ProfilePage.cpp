/*
 * Lets parents edit the child's profile in a copy, `pending`, beside `unedited`, the last state
 * taken from the device or the server. Start shows the stored profile; LoadProfile then fetches
 * the current one, and OnProfile merges it with the parents' changes. A save writes `pending` into
 * `info`, sends it and takes the server's answer as the new starting point. Leave asks about
 * unsaved changes before it goes on to another screen.
 */
#include "settings/profile/ProfilePage.h"

#include "engine/scene/Scenes.h"
#include "navigation/loading/PackageSceneHelper.h"
#include "platform/PreferenceKeys.h"
#include "progress/stats/StatsService.h"
#include "settings/learning/LearningSettingCtrl.h"
#include "settings/profile/LearnerAvatar.h"
#include "settings/profile/UserInfoCtrl.h"
#include "ui/GameManager.h"
#include "ui/Say.h"
#include "ui/ScreenFitting.h"

namespace sprout {
namespace {
PendingProfile lastPending;  // the profile on the page that was closed last, with its unsaved changes
}  // namespace

void ProfilePage::OnDisable() { lastPending = pending; }

void ProfilePage::Start() {
  editor = object->GetBelow<UserInfoCtrl>(true);
  editor->uisettingManager = this;
  // Shows the profile that is stored on the device until the server has sent the current one.
  pending = {.tempBabyName = StoredName(editing.app),
             .tempGender = Stored().Gender(),
             .tempAvatar = Stored().Avatar(),
             .tempAvatarType = editing.app.type == AppType::Chinese ? Stored().NewAvatar() : 0,
             .tempAge = editing.app.Key(UserDefaultKey::Age).Get(1),
             .tempPostName = editing.app.Key(UserDefaultKey::PostName).Get(),
             .tempPostAddress = editing.app.Key(UserDefaultKey::PostAddress).Get()};
  // Must come before the older changes are restored. Otherwise `unedited` would contain them, and
  // Refresh would replace them with the server's values.
  unedited = pending;
  if (object->Get<ReopensForShape>()->HasReopened()) pending = lastPending;
  ShowPending();
  frame->ShowFirst(ParentsPanel::Learning);
  ParentsPage::Start();
  // Otherwise OnProfile does this once the profile has been loaded.
  if (editing.opensLearningAtOnce) learning->Init();
  StatsService::getInstance().ModuleClick(StatsService::Setting);
}

void ProfilePage::InitInfo() {
  ParentsPage::InitInfo();
  StartTask(LoadProfile());
}

Task ProfilePage::LoadProfile() {
  Awaited<LoginResult<UserInfo>> answer;
  editing.client().GetUserInfo(Stored().UserId(), answer);
  const LoginResult<UserInfo> result = co_await answer;
  if (result.userInfo) co_return OnProfile(*result.userInfo);
  ShowMsg(result.msg);
  OnProfileMissing();
}

void ProfilePage::OnProfile(UserInfo loaded) {
  const bool isEnglish = editing.app.type == AppType::English;
  if ((isEnglish ? loaded.EnNickname : loaded.NickName).empty()) loaded.FirstLogin = 0;
  // The server has no name for this child, so the name, age and gender stored on the device take
  // the place of the loaded ones.
  if (editing.app.type == AppType::Chinese && loaded.NickName.empty()) {
    loaded.NickName = Stored().Nickname();
    loaded.Age = Stored().UserAge();
    loaded.Gender = Stored().Gender();
  }
  info = loaded;
  Stored().SetUserInfo(loaded);
  // The parents may already have changed the profile when the server's answer arrives, and binding a phone
  // number loads the profile once more. Their changes are kept.
  const PendingProfile before = std::exchange(unedited, {});
  // `unedited` is empty at this point, so a gender outside 0 to 2 becomes 0 and not the previous
  // one.
  unedited.Take(loaded, editing.app);
  pending.Refresh(before, unedited);
  ShowPending();
  userId->text = fmt::format("ID : {}", loaded.UserId);
  StoreRealName(loaded.NeedRealName);
  ShowAccountLine();
  if (editing.opensLearningAtOnce) return;
  frame->ShowFirst(ParentsPanel::Learning);
  learning->Init();
}

void ProfilePage::OnProfileMissing() {
  // The placeholder is only displayed; it isn't written into `pending` here.
  if (!pending.tempBabyName.empty()) return;
  frame->babyNameLeft->text = "Brumo";
  editor->ShowName("Brumo");
}

void ProfilePage::ShowPending() {
  frame->babyNameLeft->text = pending.tempBabyName.empty() ? editing.unnamed : pending.tempBabyName;
  editor->Show();
  ShowPendingAvatar();
}

void ProfilePage::changeLeftName(std::string name) {
  // An empty name is ignored, so the last one stays in `pending` and beside the menu.
  if (name.empty()) return;
  frame->babyNameLeft->text = name;
  pending.tempBabyName = std::move(name);
}

void ProfilePage::ShowPendingAvatar() {
  const int builtIn = editing.app.type == AppType::Chinese ? pending.tempAvatarType : 0;
  for (Image* image : {frame->avatarImage, editor->babyavatarRight})
    ShowAvatar(image, pending.tempAvatar, builtIn);
}

// The address is stored on the device without waiting for a save. `tempAvatarType` stays, so in
// the literacy sub-app the built-in picture with that number is shown during loading.
void ProfilePage::TakePhoto(const std::string& address) {
  editing.app.Key(UserDefaultKey::Avatar).Set(address);
  pending.tempAvatar = address;
  pending.tempIsSystemAvatar = false;
  ShowPendingAvatar();
}

void ProfilePage::CustomerAvatarCallback(std::string path) {
  editor->CustomerAvatarCallback(std::move(path));
}

// ---- Saving the child's profile and leaving the page ----

void ProfilePage::OnSaveUserInfoBtn(Action callback) {
  if (!CheckInfoChanged()) return callback();
  pending.WriteInto(*info, editing.app);
  ShowLoading("正在保存");
  // `callback` runs only after a successful save. If it fails, the page stays open with the
  // changes and shows the message.
  editing.client().UpdateUserInfo(*info, [self = Ref(this), callback](LoginResult<UserInfo> saved) {
    HideLoading();
    if (!self) return;
    if (!saved.userInfo) return ShowMsg(saved.msg);
    self->info = saved.userInfo;
    self->Stored().SetUserInfo(*saved.userInfo);
    // Both copies get the saved profile, so that a later Refresh treats only newer edits as
    // changes.
    self->pending.Take(*saved.userInfo, self->editing.app);
    self->unedited = self->pending;
    callback();
  });
}

void ProfilePage::TestUserInfoCallback() {
  // OnSaveUserInfoBtn writes into `info`, so a profile must have been loaded before.
  if (!info) return ShowMsg("未获取到用户信息，请联网后重新进入再保存");
  OnSaveUserInfoBtn([] { ShowMsg("保存成功"); });
}

// `go` runs at once if nothing has changed, after a successful save, or when parents discard their
// changes.
void ProfilePage::Leave(Action go) {
  if (!CheckInfoChanged()) return go();
  const auto save = [self = Ref(this), go] {
    if (self) self->OnSaveUserInfoBtn(go);
  };
  GameManager::Instance().ShowConfirmBox("是否保存", save, go, TextAnchor::MiddleCenter, "保存", "放弃保存");
}

// Parents may get two questions in turn: whether to open the report and then, if there are unsaved
// changes, whether to save them.
void ProfilePage::OnGotoStudyProgressScene() {
  const auto open = [scene = editing.reportScene] { Scenes::Load(scene); };
  GameManager::Instance().ShowConfirmBox(editing.reportQuestion, [self = Ref(this), open] {
    if (self) self->Leave(open);
  });
}

DESCRIBE(ProfilePage, Base(ParentsPage), Method(changeLeftName), Method(CustomerAvatarCallback),
         Method(CheckInfoChanged), Method(TestUserInfoCallback), Method(OnGotoMainScene),
         Method(OnGotoStudyProgressScene));

}  // namespace sprout
