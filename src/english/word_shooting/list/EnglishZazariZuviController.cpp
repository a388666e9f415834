#include "english/word_shooting/list/EnglishZazariZuviController.h"

#include "english/word_shooting/list/EnglishZazariZuviResService.h"
#include "english/word_shooting/list/EnglishZazariZuviSceneHelper.h"
#include "navigation/packages/PackageFailure.h"
#include "progress/stats/StatsService.h"
#include "resources/queues/LevelBGDownload.h"
#include "resources/queues/PackageSteps.h"
#include "ui/Say.h"

namespace sprout {

void ZazariZuviOpener::OpenLevel(int levelId, bool fromHome) {
  if (isBusy) return;
  auto& levels = EnglishZazariZuviResService::getInstance();
  auto& lessons = EnglishLevelResService::getInstance();
  const auto package = levels.GetResInfo(levelId);
  if (!package) {
    levels.Refresh({}, Refetch::Always);
    return ShowMsg("未获取到场景资源信息");
  }
  isBusy = true;
  levelQueue = std::make_shared<LevelQueue>();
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
    // Stops the background download, which may be writing the same file.
    EnglishLevelBGDownload::getInstance().StopDownload();
    films.Download<EnglishDownloadQueueItem>(true);
  }
  game.Download<EnglishDownloadQueueItem>(true);
  if (films.package) films.UnpackInto(lessons.GetVideoPath(levelId));
  game.UnpackInto(levels.GetItemPath(levelId));
  game.LookFor(levels.GetAssetBundleFilePath(levelId, "scene_1"), "关卡资源");
  levelQueue->Start();
}

void ZazariZuviOpener::OnQueueComplete(int levelId, bool fromHome) {
  EnglishZazariZuviSceneHelper::Enter(levelId);
  if (fromHome) EnglishZazariZuviSceneHelper::IsNewMainScene = true;
  EnglishStatsService::getInstance().ModuleClick(StatsModule::Spell, levelId);
}

void EnglishZazariZuviController::Start() {
  EnglishZazariZuviResService::getInstance().Refresh({}, Refetch::Always);
}

DESCRIBE(EnglishZazariZuviController, Method(EnterLevel));

}  // namespace sprout
