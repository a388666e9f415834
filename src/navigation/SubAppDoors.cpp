/*
 * Enters an application through its registered door, or through the main scene if it is the
 * Chinese one and has no door.
 */
#include "navigation/SubAppDoors.h"

#include "accounts/Membership.h"
#include "engine/scene/Scenes.h"
#include "navigation/loading/PackageSceneHelper.h"
#include "ui/GameManager.h"

namespace sprout {
namespace {

// The page number that is remembered for an application, for example 4 for Math; those not listed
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

bool CanEnter(AppType app) {
  return subAppDoors.contains(app) || (app == AppType::Chinese && Scenes::Exists("MainScene"));
}

void EnterSubApp(AppType app) {
  if (!CanEnter(app)) return PackageSceneHelper::SayNotThere();
  auto door = subAppDoors.find(app);
  // Stored only after the check above, so a refused application doesn't change the remembered
  // page.
  UserDefaultKey::MainNewScenePageIndex.Set(PageValue(app));
  if (door != subAppDoors.end()) {
    // Set before the door is called, so that its code already runs with the new application as the
    // current one.
    LevelSceneHelper::appType = app;
    return door->second(CommonMembership::Mobile());
  }
  GameManager::DestoryInstance();
  LevelSceneHelper::appType = app;
  PackageSceneHelper::LoadMainScene();
}

}  // namespace sprout
