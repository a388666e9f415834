/*
 * Loads scenes and frees what earlier ones have left in memory. Most Begin methods wrap loading in
 * a function and run it at once or pass it to a cleanup, which calls it when done. After the scene
 * is ready, they set up the back button where needed and reset LoadingCtrl's IsLoading.
 * LoadVideoSceneCtrl does neither cleanup nor waiting.
 */
#include "navigation/loading/LoadControllers.h"

#include <malloc.h>

#include "engine/core/Bus.h"
#include "engine/core/Log.h"
#include "engine/core/Workers.h"
#include "engine/scene/Scenes.h"
#include "engine/text/GlyphPages.h"
#include "platform/LessonState.h"
#include "platform/MsgConst.h"
#include "resources/loading/BundleRegistry.h"
#include "ui/GameManager.h"
#include "ui/animation/DragonBonesCache.h"

namespace sprout {

// Stays null until a function is registered; in that case only the bundles are dropped.
static void (*dropLevelScripts)() = nullptr;
void DropLevelScriptsWith(void (*drop)()) { dropLevelScripts = drop; }

static void ClearStores() {
  SkeletonStore::Shared().Clear();
  ZefFactory::zefFactory().Clear();
}
// Returns unused memory to the operating system. It waits two seconds first, because films, sounds and
// requests run on threads of their own, which free their memory later.
static Task ReturnFreeMemory() {
  co_await Seconds{2};
  RunOnWorker([] { malloc_trim(0); });
}
void FreeSubAppMemory() {
  ClearStores();
  DragonBonesCache::getInstance()->ResetGameId();
  Glyphs::Clear();
  StartGlobalTask(ReturnFreeMemory(), "free memory");
}
void FreeSkeletons(Action then, std::string step) {
  RunOnWorker(
      [step = std::move(step)] {
        // Errors are caught inside the work and only logged, so that a failed cleanup doesn't hold
        // up the scene that is to be loaded next.
        try {
          ClearStores();
        } catch (...) {
          LogException(step + "_RunAsync异常");
        }
      },
      std::move(then));
}
void DropScriptsAndBundles() {
  if (dropLevelScripts) dropLevelScripts();
  AssetBundleManager::getInstance().Remove();
  SceneBundleManager::getInstance().Remove();
}
void FreeLevelResources(Action then, std::string step) {
  // The step name is copied here and not moved, because FreeSkeletons needs it again below.
  auto dropTheRest = [then = std::move(then), step] {
    try {
      DragonBonesCache::getInstance()->ResetGameId();
      DropScriptsAndBundles();
    } catch (...) {
      // The error is only logged, so that the child can continue.
      LogException(step + "_QueueOnMainThread异常");
    }
    // Stands after the try block, so it runs even if the cleanup has failed, and its own errors
    // are not logged as cleanup errors.
    then();
  };
  FreeSkeletons(dropTheRest, step);
}

// The parameters are taken by value because the coroutine goes on after its caller has returned;
// references could then point to destroyed objects.
static Task LoadAndGoOn(std::string sceneName, Action then) {
  SceneLoad load = Scenes::Load(sceneName);
  co_await Until{[load] { return load.IsDone(); }};
  if (!load.Failed()) then();
  // If the scene can't be loaded, loading counts as finished; otherwise the back button would stay disabled.
  else LoadingCtrl::getInstance().IsLoading = false;
}
void LoadSceneThen(std::string sceneName, Action then) {
  GameManager::Instance().StartTask(LoadAndGoOn(std::move(sceneName), std::move(then)));
}

void BaseLoadCtrl::LoadSceneThen(std::string sceneName, Action then) {
  if (isGivenUp) return;
  // The prefix sprout:: selects the free function; without it, this method would call itself
  // endlessly. Capturing self keeps the controller alive until the scene is ready, so the
  // callbacks passed in may use a plain this. If loading is given up meanwhile, the scene still
  // loads but the callback is skipped.
  sprout::LoadSceneThen(std::move(sceneName), [self = shared_from_this(), this, then = std::move(then)] {
    if (!isGivenUp) then();
  });
}

static void EndLoading() { LoadingCtrl::getInstance().IsLoading = false; }
static void ShowBtnBack(const BaseLoadCtrl& load) {
  GameManager::Instance().ShowBtnBack(load.ActionBack, load.ActionReset, load.NoAlertMsg,
                                      load.ActionBackCustom);
}

LoadMainSceneCtrl::~LoadMainSceneCtrl() { LogInfo("LoadMainSceneCtrl Destory"); }

void LoadMainSceneCtrl::Begin() {
  // Listening starts before loading, so that a message sent while the scene loads is not missed.
  themeIsDone = Bus::Listen(MsgConst::MianThemeIsDone, [this] { isLoadThemeDone = true; });
  auto load = [self = shared_from_this(), this] {
    LoadSceneThen(sceneName, [] {
      GameManager::Instance().HideBtnBack();
      EndLoading();
    });
  };
  if (clearResources) FreeLevelResources(load, "LoadMainSceneCtrl_ClearMainResources");
  else load();
}

void LoadPackageSceneCtrl::Begin() {
  LevelSceneHelper::ForbidPauseScene = false;
  auto load = [self = shared_from_this(), this] {
    LoadSceneThen(sceneName, [this] {
      // Reset a second time, so that a value set while the scene was loading doesn't carry over.
      LevelSceneHelper::ForbidPauseScene = false;
      if (!NoAddBackButton) ShowBtnBack(*this);
      // Removes the loading screen. Scenes of lessons remove it themselves, but ordinary scenes don't.
      GameManager::Instance().HideTransition();
      EndLoading();
    });
  };
  // Frees only the skeleton stores; level scripts and bundles stay loaded, unlike in
  // LoadMainSceneCtrl and LoadBackSceneCtrl.
  if (clearResources) FreeSkeletons(load, "LoadPackageSceneCtrl_ClearMainResources");
  else load();
}

void LoadVideoSceneCtrl::Begin() {
  LevelSceneHelper::ForbidPauseScene = false;
  std::string name = VideoSceneName;
  if (name.empty()) name = SubApps::Current().videoScene;
  // Nothing waits for this scene: the back button is shown and loading counts as finished as soon
  // as the load has been started.
  Scenes::Load(name);
  if (!NoAddBackButton) ShowBtnBack(*this);
  EndLoading();
}

void LoadBackSceneCtrl::Begin() {
  auto load = [self = shared_from_this(), this] {
    // Must happen before the scene is loaded; afterwards it would also remove the listeners that
    // the new scene has registered under this prefix.
    Bus::DropListeners("Main_");
    LoadSceneThen(BackSceneName, [this] {
      if (ActionBackCustom) GameManager::Instance().SetBtnBackCustom(ActionBackCustom);
      // Sent after the custom back action is set, so receivers already find it in place.
      Bus::Send(MsgConst::LoadSceneComplete);
      EndLoading();
    });
  };
  if (ClearResources) FreeLevelResources(load, "MainLoadingSceneBehaviour_RemoveResources");
  else load();
}

}  // namespace sprout
