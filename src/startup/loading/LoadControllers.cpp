/*
 * Loads scenes for the different kinds of loading, each optionally after freeing skeletons, and
 * clears IsLoading once the new scene is there.
 */
#include "startup/loading/LoadControllers.h"

#include "engine/core/Bus.h"
#include "engine/scene/Scenes.h"
#include "engine/skeleton/Skeleton.h"
#include "platform/MsgConst.h"
#include "platform/SubApp.h"

namespace sprout {

void FreeLevelResources(bool, Action then) {
  SkeletonStore::Shared().Clear();
  then();
}

// Takes its parameters by value because the task goes on after the caller has returned; references
// could dangle. `then` runs only if the load succeeded.
static Task LoadAndGoOn(std::string sceneName, Action then) {
  SceneLoad load = Scenes::Load(sceneName);
  co_await Until{[load] { return load.IsDone(); }};
  if (!load.Failed()) then();
}
void LoadSceneThen(std::string sceneName, Action then) {
  StartGlobalTask(LoadAndGoOn(std::move(sceneName), std::move(then)), "scene load");
}

static void Ended() { LoadingCtrl::getInstance().IsLoading = false; }

void LoadMainSceneCtrl::Begin() {
  // Copies the name instead of capturing `this`, so the load doesn't depend on the controller's
  // lifetime.
  auto load = [name = sceneName] { LoadSceneThen(name, Ended); };
  if (clearResources) FreeLevelResources(true, load);
  else load();
}

void LoadPackageSceneCtrl::Begin() {
  auto load = [name = sceneName] { LoadSceneThen(name, Ended); };
  if (clearResources) FreeLevelResources(false, load);
  else load();
}

void LoadVideoSceneCtrl::Begin() {
  std::string name = VideoSceneName;
  // A name that was set explicitly wins over the sub-app's default.
  if (name.empty())
    name = LevelSceneHelper::appType == AppType::English ? "EnglishVideoScene"
           : LevelSceneHelper::appType == AppType::Math  ? "MathVideoScene"
                                                         : "VideoScene";
  LoadSceneThen(name, Ended);
}

void LoadBackSceneCtrl::Begin() {
  auto load = [name = BackSceneName] {
    // Done before the load, as dropping them afterwards could also remove listeners of the new
    // scene. On completion the message goes out before Ended, so its listeners still find
    // IsLoading set.
    Bus::DropListeners("Main_");
    LoadSceneThen(name, [] {
      Bus::Send(MsgConst::LoadSceneComplete);
      Ended();
    });
  };
  if (ClearResources) FreeLevelResources(true, load);
  else load();
}

}  // namespace sprout
