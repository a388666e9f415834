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
  // Creates the GameManager before the sub-app is switched, because it must still belong to the former
  // sub-app.
  GameManager::Instance();
  SwitchTo(type, UiChange::None);
}

SubAppEntry::~SubAppEntry() { End(); }

bool SubAppEntry::IsRunning() const { return !hasEnded && LevelSceneHelper::appType == app.type; }

// Returns whether the child has opened this sub-app on this device before. Opening it for the first time
// stores the limit of the play time as a preference, so the existence of this preference tells it.
bool SubAppEntry::WasEnteredBefore() const {
  return Preferences::Has(app.Key(UserDefaultKey::TimeLimit).name);
}

void SubAppEntry::Succeed() {
  // `End` returns false if opening the sub-app was cancelled. It also marks this object as finished;
  // otherwise its destructor would switch back to the former sub-app.
  if (!End()) return;
  UserDefaultKey::MainNewScenePageIndex.Set(app.homePage);
  SwitchTo(app.type, UiChange::Always);
  if (target.openPage) target.openPage();
  else OpenHomeOf(app.type);
}

void SubAppEntry::Fail(std::string message) {
  if (!End()) return;
  if (message.empty()) message = "网络异常，请重试！";
  if (target.failed) target.failed(message);
  else ShowMsg(message);
}

void SubAppEntry::Refuse(std::string message) {
  if (!End()) return;
  if (target.failed) return target.failed(message);
  // The login form must open before the message box, because it changes the look of the message box.
  OpenMobileLogin();
  ShowMsg(std::move(message), {}, TextAnchor::MiddleLeft);
}

void SubAppEntry::Cancel() {
  if (End() && target.failed) target.failed({});
}

// Stops opening the sub-app and switches back to the former one. If opening had already ended, nothing
// happens and the result is false.
bool SubAppEntry::End() {
  const bool wasRunning = IsRunning();
  hasEnded = true;
  if (!wasRunning) return false;
  SwitchTo(former, UiChange::None);
  if (GameManager::Exists()) HideLoading();
  return true;
}

}  // namespace sprout
