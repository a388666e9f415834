#include "english/word_shooting/list/EnglishZazariZuviController.h"

#include "english/word_shooting/list/EnglishZazariZuviResService.h"
#include "english/word_shooting/list/EnglishZazariZuviSceneHelper.h"
#include "navigation/packages/PackageFailure.h"
#include "progress/stats/StatsService.h"
#include "resources/queues/LevelBGDownload.h"
#include "ui/GameManager.h"

namespace sprout {
namespace {

// The steps for one package, which save the list that it belongs to.
struct PackageSteps {
  LevelQueue& queue;
  const PackageList& list;
  std::shared_ptr<PackageRecord> package;
  bool maySkip;

  void Add(std::shared_ptr<PackageStep> step) const {
    step->ActionSaveConfig = [&list = list] { list.SaveConfig(); };
    queue.AddItem(std::move(step));
  }
  void Download() const {
    if (package->IsComplete()) return;
    package->SavePath = list.GetDownloadSavePath(package->LevelFile);
    Add(std::make_shared<EnglishDownloadQueueItem>(package, maySkip, true));
  }
  void UnpackInto(std::string folder) const {
    Add(std::make_shared<EnglishUnZipResQueueItem>(
        package, maySkip, list.GetDownloadSavePath(package->LevelFile), std::move(folder), "提示"));
  }
};

}  // namespace

void ZazariZuviOpener::OpenLevel(int levelId, bool fromHome) {
  if (isBusy) return;
  auto& levels = EnglishZazariZuviResService::getInstance();
  auto& lessons = EnglishLevelResService::getInstance();
  const auto package = levels.GetResInfo(levelId);
  if (!package) {
    levels.Fetch();
    return GameManager::Instance().ShowMsg("未获取到场景资源信息");
  }
  isBusy = true;
  levelQueue = std::make_shared<EnglishLevelQueue>();
  levelQueue->LevelId = levelId;
  levelQueue->OnQueueComplete.Add([self = Ref(this), levelId, fromHome] {
    if (self) self->OnQueueComplete(levelId, fromHome);
  });
  levelQueue->OnQueueQuit.Add([self = Ref(this)](std::string message) {
    if (self) self->isBusy = false;
    ShowPackageFailure(message);
  });

  const PackageSteps game{*levelQueue, levels, package, false};
  const PackageSteps films{*levelQueue, lessons,
                           fromHome ? lessons.GetResInfo(levelId, EnglishLevelResType::Video) : nullptr,
                           true};
  if (films.package && levelId > 1 && !films.package->IsComplete()) {
    EnglishLevelBGDownload::getInstance().StopDownload();  // it may be writing the same file
    films.Download();
  }
  game.Download();
  if (films.package) films.UnpackInto(lessons.GetVideoPath(levelId));
  game.UnpackInto(levels.GetItemPath(levelId));
  game.Add(std::make_shared<EnglishFileExistQueueItem>(
      package, false, levels.GetAssetBundleFilePath(levelId, "scene_1"), "关卡资源"));
  levelQueue->Start();
}

void ZazariZuviOpener::OnQueueComplete(int levelId, bool fromHome) {
  EnglishZazariZuviSceneHelper::LevelId = levelId;
  EnglishZazariZuviSceneHelper::ActionReset();
  if (fromHome) EnglishZazariZuviSceneHelper::IsNewMainScene = true;
  EnglishStatsService::getInstance().ModuleClick(StatsModule::Spell, levelId);
}

void EnglishZazariZuviController::Start() { EnglishZazariZuviResService::getInstance().Fetch(); }

DESCRIBE(EnglishZazariZuviController, Method(EnterLevel));

}  // namespace sprout
