#include "resources/queues/LevelBGDownload.h"

#include "platform/AppConst.h"
#include "resources/download/DownloadHelper.h"
#include "resources/lists/EnglishLevelResService.h"
#include "resources/lists/ModuleLists.h"

namespace sprout {

void BackgroundDownload::AddItem(int levelId) {
  if (!IsNeeded(levelId) || !DownloadHelper::CheckPermissions({}, {}, true)) return;
  if (std::ranges::any_of(downloadList, [&](auto& queue) { return queue->LevelId == levelId; })) return;
  const Steps steps = StepsFor(levelId);
  if (steps.empty()) return LogInfo("没有下载项");

  auto queue = std::make_shared<BatchDownloadQueue>();
  queue->LevelId = levelId;
  for (auto& step : steps) queue->AddItem(step);
  // A queue that was stopped may still end; it is no longer in the list then.
  std::weak_ptr<BatchDownloadQueue> weak = queue;
  auto ended = [this, weak] {
    const auto found = std::ranges::find(downloadList, weak.lock());
    if (found == downloadList.end()) return;
    downloadList.erase(found);
    RunNext();
  };
  queue->OnQueueComplete.Add([ended](int level) {
    LogInfo("OnQueueComplete levelId={}", level);
    ended();
  });
  queue->OnQueueQuit.Add([ended](int level, std::string message) {
    LogInfo("OnQueueQuit msg={},levelId={}", message, level);
    ended();
  });
  queue->OnUpdateStatus.Add([](int, QueueItemType type, BatchItemStatus status) {
    if (status != BatchItemStatus::Begin) return;
    LogInfo("后台下载-->{}", type == QueueItemType::Download ? "下载中..."
                             : type == QueueItemType::UnZip  ? "资源解压中..."
                                                             : "检测资源文件...");
  });
  downloadList.push_back(std::move(queue));
  StartDownload();
}

void BackgroundDownload::StartDownload() {
  if (IsDownloading) return;
  IsDownloading = true;
  RunNext();
}

void BackgroundDownload::RunNext() {
  if (downloadList.empty()) LogInfo("下载队列空");
  IsDownloading = !downloadList.empty() && DownloadHelper::CheckPermissions();
  if (IsDownloading) std::shared_ptr(downloadList.front())->Start();
}

void BackgroundDownload::StopDownload() {
  for (auto& queue : std::exchange(downloadList, {})) queue->Stop();
  IsDownloading = false;
}

void BackgroundDownload::AddDownload(Steps& steps, PackageList& list, std::shared_ptr<PackageRecord> package,
                                     std::string_view tag) {
  if (!package || package->IsComplete()) return;
  package->SavePath = list.GetDownloadSavePath(package->LevelFile);
  auto step = std::make_shared<BatchDownloadItem>(package, false);
  step->Identify = tag;
  step->ActionSaveConfig = [&list] { list.SaveConfig(); };
  steps.push_back(std::move(step));
}

void BackgroundDownload::AddUnzip(Steps& steps, PackageList& list, std::shared_ptr<PackageRecord> package,
                                  std::string folder) {
  if (!package || package->IsUnZiped) return;
  auto step = std::make_shared<BatchUnZipItem>(package, false, list.GetDownloadSavePath(package->LevelFile),
                                               std::move(folder));
  step->ActionSaveConfig = [&list] { list.SaveConfig(); };
  steps.push_back(std::move(step));
}

bool LevelBGDownload::IsNeeded(int levelId) {
  return levelId > AppConst::InBundleLevel && LevelListInfoService::getInstance().GetInfo(levelId);
}

BackgroundDownload::Steps LevelBGDownload::StepsFor(int levelId) {
  Steps steps;
  auto& shared = GenericResService::getInstance();
  auto addShared = [&](int genericId) {
    if (genericId >= 1) AddDownload(steps, shared, shared.GetResInfo(genericId), AppConst::GenericModuleName);
  };
  auto addSharedUnzip = [&](int genericId) {
    if (genericId >= 1) AddUnzip(steps, shared, shared.GetResInfo(genericId), shared.GetItemPath(genericId));
  };

  if (LevelListInfoService::getInstance().GetInfo(levelId)->LevelType == LevelType::Exam) {
    auto& exams = ExamResService::getInstance();
    const ExamListInfo* exam = ExamListService::getInstance().GetInfoBySceneId(levelId);
    auto package = exam ? exams.GetResInfo(exam->LevelId) : nullptr;
    if (!package) return {};
    addShared(exam->GenericId);
    AddDownload(steps, exams, package, "Exam");
    addSharedUnzip(exam->GenericId);
    AddUnzip(steps, exams, package, exams.GetItemPath(exam->LevelId));
    return steps;
  }

  auto& levels = LevelResService::getInstance();
  static constexpr std::pair<LevelResType, const char*> Modules[] = {{LevelResType::Recognize, "Recognize"},
                                                                     {LevelResType::Study, "Study"},
                                                                     {LevelResType::Practise, "Practise"},
                                                                     {LevelResType::Write, "Write"}};
  for (auto& [type, tag] : Modules)
    if (auto module = levels.GetResInfo(levelId, type)) {
      addShared(module->GenericId);
      AddDownload(steps, levels, module, tag);
    }
  for (auto& [type, tag] : Modules)
    if (auto module = levels.GetResInfo(levelId, type)) {
      addSharedUnzip(module->GenericId);
      AddUnzip(steps, levels, module, levels.GetPath(levelId, type));
    }
  return steps;
}

BackgroundDownload::Steps EnglishLevelBGDownload::StepsFor(int levelId) {
  Steps steps;
  auto& levels = EnglishLevelResService::getInstance();
  static constexpr std::pair<EnglishLevelResType, const char*> Modules[] = {
      {EnglishLevelResType::Video, "Video"},
      {EnglishLevelResType::Card, "Card"},
      {EnglishLevelResType::Read, "Read"},
      {EnglishLevelResType::Game, "Game"}};
  for (auto& [type, tag] : Modules) AddDownload(steps, levels, levels.GetResInfo(levelId, type), tag);
  for (auto& step : steps) step->IsBackground = true;
  for (auto& [type, tag] : Modules)
    AddUnzip(steps, levels, levels.GetResInfo(levelId, type), levels.GetPath(levelId, type));
  return steps;
}

}  // namespace sprout
