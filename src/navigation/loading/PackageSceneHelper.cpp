/*
 * Switches between the main screens in three ways. Queue sends a load controller through
 * LoadingCtrl, other functions call Scenes::Load directly, and LoadSceneNew puts an overlay beside
 * the current scene and hides what is below. For the way back, the names of the scenes that were
 * left are kept in variables of this file, and the objects to show again are marked in the
 * preferences. So a function that goes back relies on the one that opened the screen having run
 * before.
 */
#include "navigation/loading/PackageSceneHelper.h"

#include "engine/core/Log.h"
#include "engine/device/HostDevice.h"
#include "engine/scene/Scenes.h"
#include "engine/sound/AudioSource.h"
#include "navigation/loading/LoadControllers.h"
#include "platform/ApplicationUtil.h"
#include "platform/PreferenceKeys.h"
#include "platform/SubApp.h"
#include "platform/SubAppBehaviour.h"
#include "ui/GameManager.h"
#include "ui/SwitchTo.h"

namespace sprout::PackageSceneHelper {
namespace {

// OnBackScene, WebBackScene and KdvBindBackScene each return to their own one of these names. The
// first and the last are both set by LoadSceneNew, but differ if the overlay was opened from the
// splash scene.
std::string strSceneName = "MainNewScene", strSceneNameForWeb = strSceneName,
            strSceneNameForKdv = strSceneName;
// True from the request for an overlay until its loading has ended, whether it succeeded or not.
bool isOpeningOverlay = false;

std::string ForDevice(std::string name) { return ApplicationUtil::IsDeviceForPad() ? name + "Pad" : name; }

// Empties the queue first, because GoLoading takes the front entry, which would otherwise be an
// older request.
void Queue(std::shared_ptr<BaseLoadCtrl> load) {
  auto& loading = LoadingCtrl::getInstance();
  loading.RemoveScene();
  loading.AddScene(std::move(load));
  loading.GoLoading();
}

// The key of a preference that marks an object as hidden by an overlay scene. When the overlay is closed,
// marked objects are shown again.
std::string MarkOf(const Object& root) { return "root_gameObject_" + root.Name(); }

// Objects without a mark were already inactive when the overlay opened, so they stay as they are.
// Each mark is removed once it is used.
void ShowRoots(const std::string& scene) {
  for (Object* root : Scenes::Roots(scene)) {
    if (Preferences::GetText(MarkOf(*root), "no") == "need") root->SetActive(true);
    Preferences::Remove(MarkOf(*root));
  }
}

void HideRoots(const std::string& scene) {
  auto roots = Scenes::Roots(scene);
  // Removes marks that are left over if the application has crashed while an overlay was open. Otherwise,
  // objects that should be hidden would be shown later.
  for (Object* root : roots) Preferences::Remove(MarkOf(*root));
  // The state must be read before the object is deactivated, or no object would get a mark.
  for (Object* root : roots) {
    if (root->IsActiveItself()) Preferences::Set(MarkOf(*root), "need");
    root->SetActive(false);
  }
}

}  // namespace

void LoadScene(std::string sceneName, bool clearResource) {
  auto load = std::make_shared<LoadPackageSceneCtrl>();
  load->sceneName = std::move(sceneName);
  load->clearResources = clearResource;
  Queue(load);
}

void GoLoading() { LoadingCtrl::getInstance().GoLoading(); }

void LoadMainScene() {
  SwitchTo(AppType::Chinese);
  auto load = std::make_shared<LoadMainSceneCtrl>();
  load->clearResources = true;
  // Runs at the first call; afterwards the stored 1 keeps both values from being written again.
  if (!UserDefaultKey::IsMainFirstSkip.Get()) {
    UserDefaultKey::IsMainFirstSkip.Set(1);
    UserDefaultKey::FirstShowLevel.Set(1);
  }
  // For example, Settings gives "SettingScenePad" on a pad and "SettingScene" elsewhere. Types
  // other than Settings and Dictionary open the map.
  load->sceneName =
      ForDevice(ApplicationUtil::mainSceneType == MainSceneType::Settings     ? "SettingScene"
                : ApplicationUtil::mainSceneType == MainSceneType::Dictionary ? "ChineseDictionaryScene"
                                                                              : "MainScene");
  if (ReportedChannel() == "Fenwistor") {
    UserDefaultKey::FenwistorChineseId.Set(HostDevice::Ask("GetFenwistorChineseId"));
    HostDevice::TellAndroid("SetFenwistorChineseId");
  }
  // The stored name replaces the one chosen above and gets no "Pad" suffix here.
  if (ApplicationUtil::isFishScene) load->sceneName = UserDefaultKey::FishBackScene.Get();
  // These requests hold for one call. After the reset, the next call opens the map unless they are
  // set again.
  ApplicationUtil::isFishScene = false;
  ApplicationUtil::mainSceneType = MainSceneType::Map;
  ApplicationUtil::loginType = AfterLogin::Home;
  Queue(load);
}

void LoadChineseDictionaryScene() { Scenes::Load(ForDevice("ChineseDictionaryScene")); }
void LoadChineseSkipScene() { Scenes::Load(ForDevice("ChineseSkipScene")); }
void LoadExamGameScene() { Scenes::Load(ForDevice("ExamGameScene")); }
void LoadSettingScene() {
  const SubApp& app = SubApps::Current();
  // The settings scenes of the other sub-apps are loaded under the same name on every device.
  const bool hasPadName = app.type == AppType::Chinese || app.type == AppType::Knowledge;
  std::string scene(app.settingScene);
  if (hasPadName) scene = ForDevice(scene);
  Scenes::Load(scene);
}

// Takes the names by value, because the task goes on after LoadSceneNew has returned. The scene
// below is hidden after the overlay has loaded, so it stays visible while waiting and also if
// loading fails.
static Task ShowOver(std::string sceneName, std::string below) {
  SceneLoad load = Scenes::Load(sceneName, {.beside = true});
  co_await Until{[load] { return load.IsDone(); }};
  // Reset before the check for failure; otherwise one failed overlay would block all later ones.
  isOpeningOverlay = false;
  if (load.Failed()) co_return;
  Scenes::SetActive(sceneName);
  HideRoots(below);
}
void LoadSceneNew(std::string sceneName) {
  if (isOpeningOverlay || Scenes::IsLoaded(sceneName))
    return;  // ignores a second tap, which would hide the overlay itself
  isOpeningOverlay = true;
  strSceneNameForKdv = Scenes::ActiveName();
  // The splash scene is no place to return to. If the overlay was opened there, OnBackScene goes
  // to the main scene, while `strSceneNameForKdv` keeps "SplashScene", whose objects ShowOver has
  // to hide.
  strSceneName =
      strSceneNameForKdv == "SplashScene" ? ApplicationUtil::GetMainSceneName() : strSceneNameForKdv;
  StartGlobalTask(ShowOver(std::move(sceneName), strSceneNameForKdv), "overlay scene");
}

void OnBackScene(std::string sceneName) {
  // The scene to return to may not be below the overlay, for example after a start from the splash
  // scene. It is then loaded normally instead of being shown again.
  if (!Scenes::IsLoaded(strSceneName)) {
    Scenes::Load(strSceneName);
    return;
  }
  ShowRoots(strSceneName);
  Scenes::Unload(sceneName);
}
void GatedBackScene(std::string sceneName) { OnBackScene(std::move(sceneName)); }
void AskParents(Action passed) {
  // A sub-app without its own UI returns null here and uses the common GameManager.
  GlobalUi* own = BehaviourOf(LevelSceneHelper::appType).OwnUi();
  GlobalUi& ui = own ? *own : GameManager::Instance();
  ui.ShowParentalgate(std::move(passed));
}
void LoadGatedScene(std::string sceneName) {
  AskParents([sceneName] { LoadSceneNew(sceneName); });
}

void LoadWebScene() {
  strSceneNameForWeb = Scenes::ActiveName();
  Scenes::Load("GiftScene");
}
void WebBackScene() { Scenes::Load(strSceneNameForWeb); }

// Returns to the scene that really lies below the overlay, even if that is the splash scene.
// OnBackScene would go to the main scene in that case.
void KdvBindBackScene(bool isFinish, std::string sceneName) {
  // The home screen below the overlay stays hidden, because it would log in the previous learner again. The
  // overlay fills the screen until the next scene is open.
  if (isFinish) return Scenes::Unload(strSceneNameForKdv);
  if (!Scenes::IsLoaded(strSceneNameForKdv)) {
    Scenes::Load(strSceneNameForKdv);
    return;
  }
  ShowRoots(strSceneNameForKdv);
  Scenes::Unload(sceneName);
}

}  // namespace sprout::PackageSceneHelper
