// Opens the main part of an English lesson, which consists of films, cards and games, from the English home
// screen. Downloads the four packages that it needs before.
#include "english/lessons/EnglishLessons.h"
#include "lessons/LevelSceneHelper.h"
#include "navigation/packages/ActivityOpener.h"
#include "navigation/packages/PackageFailure.h"
#include "progress/stats/StatsService.h"
#include "resources/lists/EnglishLevelResService.h"
#include "resources/queues/LevelBGDownload.h"
#include "resources/queues/PackageSteps.h"
#include "ui/Say.h"

namespace sprout {

class EnglishLessonController : public ActivityOpener {
 public:
  void EnterLevel(int levelId) override;
  void OnDestroy() override {
    if (levelQueue && levelQueue->IsRuning) levelQueue->Stop();
  }

 private:
  static EnglishLevelResService& Levels() { return EnglishLevelResService::getInstance(); }
  static void ReRequestResInfo() { Levels().RequestResList2(); }
  static void LoadScene(int levelId);

  std::shared_ptr<LevelQueue> levelQueue;
};

void EnglishLessonController::EnterLevel(int levelId) {
  using enum EnglishLevelResType;
  // Stops the queue of an earlier call before a new one can take its place.
  if (levelQueue) levelQueue->Stop();
  const auto game = Levels().GetResInfo(levelId, Game);
  if (!game) {
    // Without a record of the game package nothing is opened now; the list is only requested
    // again, so that a later tap can succeed.
    ReRequestResInfo();
    return ShowMsg("未获取到场景资源信息");
  }
  levelQueue = std::make_shared<LevelQueue>();
  levelQueue->LevelId = levelId;
  // Neither callback captures a pointer to the controller, so they don't depend on how long it
  // lives.
  levelQueue->OnQueueComplete.Add([levelId] { LoadScene(levelId); });
  levelQueue->OnQueueQuit.Add([](std::string message) { ShowPackageFailure(message); });

  const std::vector<NeededPackage> packages = PackagesOf(Levels(), levelId, {Video, Card, Read, Game});
  const auto stepsOf = [this](auto package) { return PackageSteps{*levelQueue, Levels(), package}; };
  // `|=` calls Download for each package even after one has returned true; `||` would skip the
  // rest.
  bool stopBgDownload = false;
  for (auto& package : packages)
    stopBgDownload |= stepsOf(package.record).Download<EnglishDownloadQueueItem>();
  // This is a second loop, so that the unpacking steps are added after all the downloads, and the
  // LookFor steps after both.
  for (auto& package : packages) stepsOf(package.record).UnpackInto(package.folder);
  stepsOf(game).LookFor(Levels().GetAssetBundleFilePath(levelId, "scene_1"), "关卡资源");
  stepsOf(game).LookFor(Levels().GetDllFilePath(levelId), "程序集");
  // The background download is only stopped if at least one Download call returned true. Start
  // comes last, when the queue has all its steps.
  if (stopBgDownload) EnglishLevelBGDownload::getInstance().StopDownload();
  levelQueue->Start();
}

void EnglishLessonController::LoadScene(int levelId) {
  LevelSceneHelper::LevelId = levelId;
  LevelSceneHelper::LoadCardScene();
  LevelSceneHelper::isMainSceneNew = true;
  EnglishStatsService::getInstance().ModuleClick(StatsModule::Game, levelId);
}

DESCRIBE(EnglishLessonController, Method(EnterLevel));

}  // namespace sprout
