/*
 * Turns the paths of a level into a queue of steps and opens the scene when the queue is complete.
 * A step subscribes to the message bus, starts a task and ends when the answer arrives; if its
 * data is already there, it completes at once. When a file fails, FetchAgain runs first, then the
 * error text goes through the queue to Quit, which shows it and leads back to the previous screen.
 */
#include "lessons/LoadHotPatchCtrl.h"

#include "engine/scene/PackageRights.h"
#include "lessons/script/AppDomainBll.h"
#include "navigation/loading/LoadControllers.h"
#include "platform/AppConst.h"
#include "platform/LessonState.h"
#include "platform/MsgConst.h"
#include "resources/lists/AppCrashCache.h"
#include "resources/loading/BundleRegistry.h"
#include "ui/GameManager.h"
#include "ui/Say.h"
#include "ui/animation/DragonBonesCache.h"

namespace sprout {

void LoadHotPatchCtrl::Begin() {
  // `self` keeps the controller alive until `run` has been called, even if that happens only after
  // the skeletons are released.
  auto run = [self = shared_from_this(), this] { Run(); };
  if (clearMainResources) FreeSkeletons(run, "LoadHotPatchCtrl_ClearMainResources");
  else run();
}

// Several missing classes lead to a single error message: the first call sets isDamaged, and
// further calls return until Run clears it.
void LoadHotPatchCtrl::ScriptIsDamaged() {
  if (std::exchange(isDamaged, true)) return;
  if (ActionDamaged) ActionDamaged();
  else if (LevelSceneHelper::appType == AppType::Chinese) AppCrashCache::CheckFile();
  Quit(AppDomainBll::Unusable);
}

void LoadHotPatchCtrl::Run() {
  isDamaged = false;
  auto queue = std::make_shared<LoadQueue>();
  auto add = [&](std::shared_ptr<LoadStep> step) {
    step->ActionDamaged = ActionDamaged;
    // An empty path means that the level has no such file, so no step is queued for it.
    if (!step->path.empty()) queue->AddItem(std::move(step));
  };
  add(std::make_shared<LoadAssemblyItem>(false, AssemblyPath));
  add(std::make_shared<LoadAssetBundleItem>(false, AssetPath));
  add(std::make_shared<LoadSceneBundleItem>(false, ScenePath));
  for (auto& path : ScenePathList) add(std::make_shared<LoadSceneBundleItem>(false, path));
  // Added without `add`, so this step is queued even if its path is empty.
  queue->AddItem(std::make_shared<LoadDragonCacheItem>(ModuleName, LevelId, true, DragonsCacheFilePath));
  queue->OnQueueComplete.Add([self = shared_from_this(), this] {
    // If the level has no scene with this name, its script is probably damaged, because the name comes from
    // there.
    if (!ScenePath.empty() && !ForPackages::HasScene(SceneName)) return ScriptIsDamaged();
    LoadSceneThen(SceneName, [this] { LoadSceneComplete(); });
  });
  queue->OnQueueQuit.Add([self = shared_from_this(), this](std::string message) { Quit(message); });
  queue->Start();
}

void LoadHotPatchCtrl::LoadSceneComplete() {
  LevelSceneHelper::ForbidPauseScene = false;
  if (!NoAddBackButton)
    GameManager::Instance().ShowBtnBack(ActionBack, ActionReset, NoAlertMsg, ActionBackCustom);
  Bus::Send(MsgConst::LoadSceneComplete);
  LoadingCtrl::getInstance().IsLoading = false;
}

void LoadHotPatchCtrl::Quit(const std::string& message) {
  // The message is empty if loading was cancelled by the child; then no error is shown.
  if (message.empty()) return;
  auto back = [] { LoadingCtrl::getInstance().GoBack(); };
  if (message == AppConst::NoNetworkAlertMsg) GameManager::Instance().ShowNetworkAlert(message, {}, back);
  else ShowMsg(message, back);
}

void LoadStep::End(const std::string* failure) {
  auto self = Self();  // holds a pointer to this step, so that it isn't destroyed when the queue removes it
  // The flag is set before Complete or Fail runs, so a second answer is ignored, even if it
  // arrives during that call.
  if (std::exchange(hasEnded, true)) return;
  if (failure) Fail(*failure);
  else Complete();
}

// ActionDamaged takes precedence. LoadAssemblyItem uses ChineseLoad by default, in the pinyin
// sub-app too, so `fetchesAgain` alone doesn't identify a literacy level and appType is checked as
// well.
void LoadStep::FetchAgain() const {
  if (ActionDamaged) ActionDamaged();
  else if (texts.fetchesAgain && LevelSceneHelper::appType == AppType::Chinese) AppCrashCache::CheckFile();
}

// Waits until the message bus reports that the file of this step is loaded or has failed. Messages about
// other files are ignored.
void LoadStep::Await(std::string_view complete, std::string_view fail, std::string message) {
  answers.push_back(Bus::Listen(complete, [this](const std::string& loaded) {
    if (loaded == path) End();
  }));
  answers.push_back(Bus::Listen(fail, [this, message = std::move(message)](const std::string& failed) {
    if (failed != path) return;
    FetchAgain();
    End(&message);
  }));
}

void LoadAssemblyItem::Begin() {
  auto& scripts = AppDomainBll::getInstance();
  if (scripts.HasLoaded(path)) {
    LogInfo("AppDomainBll.getInstance().IsReady");
    return Complete();
  }
  // Await isn't used here, because the failure message of a script brings its own error text,
  // which is passed on instead of one from LoadTexts.
  answers.push_back(Bus::Listen(MsgConst::LoadAssemblyComplete, [this](const std::string& loaded) {
    if (loaded == path) End();
  }));
  answers.push_back(
      Bus::Listen(MsgConst::LoadAssemblyFail, [this](const std::string& failed, const std::string& message) {
        if (failed != path) return;
        FetchAgain();
        End(&message);
      }));
  GameManager::Instance().StartTask(scripts.LoadAssembly(path));
}

void LoadAssetBundleItem::Begin() {
  auto& bundles = AssetBundleManager::getInstance();
  if (bundles.CheckComplete(path)) return Complete();
  // Subscribing comes before StartTask; an answer sent while the task starts would otherwise be
  // missed, and the step would never end.
  Await(MsgConst::LoadAssetBundleComplete, MsgConst::LoadAssetBundleFail, texts.resources);
  GameManager::Instance().StartTask(bundles.loadResourcesBundle(path));
}

void LoadSceneBundleItem::Begin() {
  auto& bundles = SceneBundleManager::getInstance();
  if (bundles.CheckComplete(path)) return Complete();
  Await(MsgConst::LoadSceneBundleComplete, MsgConst::LoadSceneBundleFail, texts.scene);
  GameManager::Instance().StartTask(bundles.LoadSceneBundle(path));
}

void LoadDragonCacheItem::Begin() {
  auto* cache = DragonBonesCache::getInstance();
  if (cache->CacheExist(moduleName, levelId)) return Complete();
  // No failure message is subscribed to, so this step doesn't end with an error by itself.
  answers.push_back(Bus::Listen(MsgConst::LoadDragonBonesDataComplete, [this] { End(); }));
  GameManager::Instance().StartTask(cache->LoadData(moduleName, levelId, path));
}

}  // namespace sprout
