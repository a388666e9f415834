#include "navigation/SubAppEntry.h"

#include "accounts/Membership.h"
#include "accounts/login/LoginDialogs.h"
#include "engine/scene/Scenes.h"
#include "navigation/loading/PackageSceneHelper.h"
#include "platform/ApplicationUtil.h"
#include "platform/PreferenceKeys.h"
#include "platform/SubAppBehaviour.h"
#include "ui/GameManager.h"
#include "ui/PlayTime.h"
#include "ui/Say.h"
#include "ui/SwitchTo.h"

namespace sprout {

static std::weak_ptr<SubAppEntry> latest;

void EnterSubApp(AppType app, EntryTarget target) {
  if (auto other = latest.lock(); other && other->IsRunning() && other->app.type == app) return;
  StopEntering();
  auto entry = std::make_shared<SubAppEntry>(app, std::move(target));
  latest = entry;
  GameManager::Instance().ShowLoadingBeside("正在跳转...", [own = latest] {
    if (auto entry = own.lock()) entry->Cancel();
  });
  BehaviourOf(app).Enter(entry);
}

void StopEntering() {
  if (auto entry = latest.lock()) entry->GiveWay();
}

void OpenHomeOf(AppType app) {
  if (!BehaviourOf(app).OpenHome())
    PackageSceneHelper::LoadScene(std::string(SubApps::Of(app).homeScene), true);
}

void LeaveForCentre(AppType app) {
  PlayTimeOf(app).PausePlay();
  Scenes::Load(ApplicationUtil::GetMainSceneName());
}

SubAppEntry::SubAppEntry(AppType type, EntryTarget target)
    : app(SubApps::Of(type)),
      mobile(CommonMembership::Mobile()),
      former(LevelSceneHelper::appType),
      target(std::move(target)) {
  GameManager::Instance();  // creates the global interface now, since it must belong to the former sub-app
  SwitchTo(type, UiChange::None);
}

SubAppEntry::~SubAppEntry() { Undo(); }

bool SubAppEntry::IsRunning() const { return !hasEnded && LevelSceneHelper::appType == app.type; }

// Whether the child has entered this sub-app before. The first entry stores a play time limit, so its
// preference key tells.
bool SubAppEntry::WasEnteredBefore() const {
  return Preferences::Has(app.Key(UserDefaultKey::TimeLimit).name);
}

void SubAppEntry::Succeed() {
  // Must come first: it switches back to the former sub-app, whose play clock is still running and has to be
  // stopped.
  if (!Undo()) return;
  UserDefaultKey::MainNewScenePageIndex.Set(app.homePage);
  SwitchTo(app.type, UiChange::Always);
  if (target.openPage) target.openPage();
  else OpenHomeOf(app.type);
}

void SubAppEntry::Fail(std::string message) {
  if (!Undo()) return;
  if (message.empty()) message = "网络异常，请重试！";
  if (target.failed) target.failed(message);
  else ShowMsg(message);
}

void SubAppEntry::Refuse(std::string message) {
  if (!Undo()) return;
  if (target.failed) return target.failed(message);
  OpenMobileLogin();  // opens first, because the login form changes the look of the message box
  ShowMsg(std::move(message), {}, TextAnchor::MiddleLeft);
}

void SubAppEntry::Cancel() {
  if (Undo() && target.failed) target.failed({});
}

// Ends the entry and returns to the former sub-app. Returns false if the entry had already ended.
bool SubAppEntry::Undo() {
  const bool wasRunning = IsRunning();
  hasEnded = true;
  if (!wasRunning) return false;
  SwitchTo(former, UiChange::None);
  if (GameManager::Exists()) HideLoading();
  return true;
}

}  // namespace sprout
