/*
 * Turns the tag of a pressed home button into an action. PressHomeButton first drops the tags that
 * the literacy edition ignores, then passes tags that belong to a sub-app to HomeScreen::Enter,
 * and looks up the rest in a table of functions. These functions open a scene, a web service or
 * the fish tank.
 */
#include "startup/home/HomeButtons.h"

#include "accounts/centre/CommonMergeManager.h"
#include "engine/scene/Scenes.h"
#include "fish_tank/FishModule.h"
#include "navigation/SubAppEntry.h"
#include "navigation/loading/PackageSceneHelper.h"
#include "platform/ApplicationUtil.h"
#include "ui/GameManager.h"
#include "ui/SwitchTo.h"

namespace sprout {
namespace {

using namespace PackageSceneHelper;

void OpenSettings(HomeScreen&) {
  CommonMergeManager::SetApptype();
  Scenes::Load(ApplicationUtil::IsDeviceForPad() ? "SettingSceneCommonPad" : "SettingSceneCommon");
}
bool IsPlain(const HomeScreen& home) { return home.Edition().kind == HomeKind::Literacy; }
// The literacy edition opens the web service at once; the others hand the function to the parental
// gate instead of calling it.
void AskForHelp(HomeScreen& home) {
  if (IsPlain(home)) CommonMergeManager::ShowWebService();
  else GameManager::Instance().ShowParentalgate(CommonMergeManager::ShowWebService);
}
void OpenFishTank(HomeScreen&) {
  SwitchTo(AppType::Chinese);
  FishModule::Open();
}
void OpenActivities(HomeScreen&) { LoadGatedScene("WelfareActivitiesScene"); }
void OpenFreeClass(HomeScreen&) { LoadSceneNew("FreeClassScene"); }

const std::map<std::string_view, void (*)(HomeScreen&)> Buttons{{"setting", OpenSettings},
                                                                {"kefu", AskForHelp},
                                                                {"fish_tank", OpenFishTank},
                                                                {"activity", OpenActivities},
                                                                {"free", OpenFreeClass}};

}  // namespace

void PressHomeButton(HomeScreen& home, const std::string& tag) {
  LogInfo("home button {}", tag);
  if (IsPlain(home) && (tag == "activity" || tag == "free" || tag == "kvc")) return;
  if (const SubApp* app = SubApps::Behind(tag)) return home.Enter(app->type);
  auto button = Buttons.find(tag);
  if (button == Buttons.end()) return;
  // A sub-app that is still being entered must not open over the screen that the button is about
  // to show.
  StopEntering();
  button->second(home);
}

}  // namespace sprout
