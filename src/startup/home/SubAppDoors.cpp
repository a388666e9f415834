/*
 * Opens a sub-app through its registered door, or through the main scene if the literacy app has
 * none.
 */
#include "startup/home/SubAppDoors.h"

#include "accounts/Membership.h"
#include "platform/ApplicationUtil.h"
#include "startup/loading/PackageSceneHelper.h"
#include "ui/GameManager.h"

namespace sprout {
namespace {

// The number under which the home remembers its page; types not named here, such as Knowledge,
// share 5.
int PageValue(AppType app) {
  switch (app) {
    case AppType::English:
      return 1;
    case AppType::Spell:
      return 2;
    case AppType::Chinese:
      return 3;
    case AppType::Math:
      return 4;
    default:
      return 5;
  }
}

}  // namespace

void EnterSubApp(AppType app) {
  auto door = subAppDoors.find(app);
  if (app != AppType::Chinese && door == subAppDoors.end()) return PackageSceneHelper::SayNotThere();
  if (app == AppType::Chinese && !PackageSceneHelper::MayOpen("MainScene")) return;
  // Stored only after both refusals above, so a sub-app that can't open leaves the remembered page
  // as it was.
  UserDefaultKey::MainNewScenePageIndex.Set(PageValue(app));
  if (door != subAppDoors.end()) {
    LevelSceneHelper::appType = app;
    return door->second(CommonMembership::Mobile());
  }
  GameManager::DestoryInstance();
  LevelSceneHelper::appType = app;
  PackageSceneHelper::LoadMainScene();
}

}  // namespace sprout
