#include "fish_tank/FishModule.h"

#include "engine/scene/Scenes.h"
#include "lessons/PackageScene.h"
#include "navigation/loading/PackageSceneHelper.h"
#include "navigation/packages/PackageFailure.h"
#include "platform/AppConst.h"
#include "platform/ApplicationUtil.h"
#include "platform/PreferenceKeys.h"
#include "progress/stats/StatsService.h"
#include "resources/lists/SingleResService.h"
#include "resources/queues/PackageSteps.h"
#include "ui/AudioHelper.h"
#include "ui/GameManager.h"
#include "ui/SwitchTo.h"

namespace sprout {
namespace {

constexpr const char* TankScene = "FishBowlScene";
constexpr std::string_view KnowsTheWay = "FishBack_Guide";

SingleResService& Packages() { return SingleResService::getInstance(); }

}  // namespace

void FishModule::Open() {
  // The attempt to open the fish tank that is still running; further taps are ignored meanwhile. The pointer
  // expires when the fish tank's package is ready or the download has failed.
  static std::weak_ptr<FishModule> opening;
  if (!opening.expired() || LoadingCtrl::IsLeaving()) return;
  UserDefaultKey::FishBackScene.Set(Scenes::ActiveName());
  auto tank = std::make_shared<FishModule>();
  opening = tank;
  tank->ActionPlay = [] {
    ApplicationUtil::isFishScene = true;
    Play();
  };
  tank->EnterLevel();
}

void FishModule::EnterLevel() {
  auto package = Packages().GetResInfo(FishModuleId);
  if (!package) return isRequestResInfo ? ShowPackageFailure("未获取到模块资源信息") : ReRequestResInfo();

  appTypeTemp = LevelSceneHelper::appType;
  SwitchTo(AppType::Chinese, UiChange::Always);
  package->SavePath = Packages().GetDownloadSavePath(package->LevelFile);
  auto download = std::make_shared<DownloadQueueItem>(package, false);
  download->Msg = "鱼缸";
  auto queue = std::make_shared<LevelQueue>();
  queue->LevelId = FishModuleId;
  const PackageSteps steps{*queue, Packages(), package};
  steps.Add(download);
  steps.UnpackInto(Packages().GetItemPath(FishModuleId));
  steps.LookFor(Packages().GetAssetBundleFilePath(FishModuleId, TankScene), "鱼缸资源");
  steps.LookFor(Packages().GetDllFilePath(FishModuleId), "程序集");
  queue->OnQueueComplete.Add([self = shared_from_this()] {
    if (self->ActionPlay) self->ActionPlay();
  });
  queue->OnQueueQuit.Add(
      [self = shared_from_this()](const std::string& message) { self->OnQueueQuit(message); });
  queue->Start();
}

void FishModule::ReRequestResInfo() {
  isRequestResInfo = true;
  const auto fetched = [self = shared_from_this(), app = LevelSceneHelper::appType](Result<void>) {
    // Opens the fish tank only if the child is still on the same screen. Comparing the scenes isn't enough:
    // when the child opens another sub-app, the old scene stays until the next one is loaded.
    const bool isStillWanted =
        Scenes::ActiveName() == UserDefaultKey::FishBackScene.Get() && LevelSceneHelper::appType == app;
    if (isStillWanted && !LoadingCtrl::IsLeaving()) self->EnterLevel();
  };
  Refresh<SingleResService>(fetched, Refetch::Always);
}

void FishModule::OnQueueQuit(const std::string& message) {
  SwitchTo(appTypeTemp, UiChange::Always);
  ShowPackageFailure(message);
  // The download also fails if the server has got another package since the list was loaded. With a new list,
  // the next tap opens the fish tank.
  if (!message.empty()) Refresh<SingleResService>({}, Refetch::Always);
}

void FishModule::Play() {
  StatsService::getInstance().ModuleClick(StatsService::Fish);
  FishSceneHelper::LoadScene(TankScene, true);
}

namespace FishSceneHelper {

void LoadScene(const std::string& sceneName, bool immediately) {
  PackageScene{.packages = Packages(),
               .itemId = FishModule::FishModuleId,
               .sceneName = sceneName,
               .hasScript = true,
               .back = ActionBack}
      .Queue(immediately);
}
void GoLoading() { LoadingCtrl::getInstance().GoLoading(); }

void ActionBack() {
  Object* speaker = FindObject("audioDub");
  if (Preferences::GetInt(KnowsTheWay) != 0 || !speaker) return GoBack();
  Preferences::Set(KnowsTheWay, 1);
  AudioHelper::PlayAudio(speaker->Get<AudioSource>(), "Fish/fish_back", GoBack);
}
void GoBack() {
  GameManager::Instance().HideBtnBack();
  PackageSceneHelper::LoadMainScene();
}

}  // namespace FishSceneHelper

}  // namespace sprout
