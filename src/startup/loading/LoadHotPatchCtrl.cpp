/*
 * Loads a downloaded lesson: a queue first brings in its scripts and bundles, and only when that
 * is complete does the scene itself load. Steps report through Complete or Fail; a failure ends in
 * Quit, which shows the message and leads back.
 */
#include "startup/loading/LoadHotPatchCtrl.h"

#include "engine/core/Bus.h"
#include "engine/core/Workers.h"
#include "engine/files/Bundles.h"
#include "platform/AppConst.h"
#include "platform/LessonState.h"
#include "platform/MsgConst.h"
#include "startup/loading/LoadControllers.h"
#include "startup/script/AppDomainBll.h"
#include "ui/GameManager.h"

namespace sprout {

void LoadHotPatchCtrl::Begin() {
  // `self` keeps this object alive until the callback has run; the queue's handlers below do the
  // same for the later stages.
  auto run = [self = shared_from_this(), this] { Run(); };
  if (clearMainResources) FreeLevelResources(false, run);
  else run();
}

void LoadHotPatchCtrl::Run() {
  auto queue = std::make_shared<LoadQueue>();
  // Empty paths add no step. With a ScenePath, two entries in ScenePathList and nothing else, the
  // queue gets four steps, as the skeleton step is always added.
  if (!AssemblyPath.empty()) queue->AddItem(std::make_shared<LoadAssemblyItem>(false, AssemblyPath));
  if (!AssetPath.empty()) queue->AddItem(std::make_shared<LoadAssetBundleItem>(false, AssetPath));
  if (!ScenePath.empty()) queue->AddItem(std::make_shared<LoadSceneBundleItem>(false, ScenePath));
  for (auto& path : ScenePathList) queue->AddItem(std::make_shared<LoadSceneBundleItem>(false, path));
  queue->AddItem(std::make_shared<LoadDragonCacheItem>(ModuleName, LevelId, true, DragonsCacheFilePath));
  // The scene may lie in one of the bundles, so it can't be loaded before they are all open.
  queue->OnQueueComplete.Add(
      [self = shared_from_this(), this] { LoadSceneThen(SceneName, [self, this] { LoadSceneComplete(); }); });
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
  // An empty message means that there is nothing to tell, and the user isn't sent back either.
  if (message.empty()) return;
  auto back = [] { LoadingCtrl::getInstance().GoBack(); };
  if (message == AppConst::NoNetworkAlertMsg) GameManager::Instance().ShowNetworkAlert(message, {}, back);
  else GameManager::Instance().ShowMsg(message, back);
}

// Opens the bundle through Work and hands it to `use` before completing the step, so whatever
// follows finds it ready. The path is copied and Self() holds the step, because both are needed
// after this function has returned.
static void OpenBundle(LoadStep& step, void (*use)(std::shared_ptr<Bundle>), std::string message) {
  Work([path = step.path] { return Bundle::Open(path); },
       [step = step.Self(), use, message](Result<std::shared_ptr<Bundle>> bundle) {
         if (!bundle) return step->Fail(message);
         use(*bundle);
         step->Complete();
       });
}

void LoadAssemblyItem::Begin() {
  AppDomainBll& host = AppDomainBll::getInstance();
  if (host.IsReady) return Complete();  // whoever needs other scripts takes that back first
  // Both listeners are in place before the load starts, so that even an immediate answer is
  // caught. Bus messages reach every listener, hence the comparison with this step's own path.
  answers.push_back(Bus::Listen(MsgConst::LoadAssemblyComplete, [this](std::string loaded) {
    if (loaded == path) Complete();
  }));
  answers.push_back(Bus::Listen(MsgConst::LoadAssemblyFail, [this](std::string failed, std::string message) {
    if (failed == path) Fail(message);
  }));
  GameManager::Instance().StartTask(host.LoadAssembly(path));
}
void LoadAssetBundleItem::Begin() { OpenBundle(*this, Bundle::SetCurrent, "网络加载出现异常，请返回重试"); }
void LoadSceneBundleItem::Begin() { OpenBundle(*this, Bundle::Mount, "场景加载不成功，请返回重试"); }
// Has nothing to wait for, and completes at once so that the queue can finish.
void LoadDragonCacheItem::Begin() { Complete(); }

}  // namespace sprout
