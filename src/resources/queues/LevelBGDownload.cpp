#include "resources/queues/LevelBGDownload.h"

#include "platform/AppConst.h"
#include "resources/download/DownloadHelper.h"
#include "resources/lists/EnglishLevelResService.h"
#include "resources/lists/LevelCatalogue.h"

namespace sprout {

static std::shared_ptr<BatchQueue> QueueOf(const std::vector<std::shared_ptr<PackageStep>>& steps) {
  if (steps.empty()) {
    LogInfo("没有下载项");
    return nullptr;
  }
  auto queue = std::make_shared<BatchDownloadQueue>();
  for (auto& step : steps) queue->AddItem(step);
  queue->OnUpdateStatus.Add([](int, QueueItemType type, BatchItemStatus status) {
    if (status != BatchItemStatus::Begin) return;
    LogInfo("后台下载-->{}", type == QueueItemType::Download ? "下载中..."
                             : type == QueueItemType::UnZip  ? "资源解压中..."
                                                             : "检测资源文件...");
  });
  return queue;
}

void BackgroundDownload::AddItem(int levelId) {
  if (!DownloadHelper::CheckPermissions({}, {}, true)) return;
  if (std::ranges::any_of(downloadList, [&](auto& queue) { return queue->LevelId == levelId; })) return;
  auto queue = QueueFor(levelId);
  if (!queue) return;
  queue->LevelId = levelId;
  // A queue that was stopped may still report its end. It is then no longer in `downloadList` and is ignored.
  std::weak_ptr<BatchQueue> weak = queue;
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
  IsDownloading = !downloadList.empty() && DownloadHelper::CheckPermissions({}, {}, true);
  if (IsDownloading) std::shared_ptr(downloadList.front())->Start();
}

void BackgroundDownload::StopDownload() {
  for (auto& queue : std::exchange(downloadList, {})) queue->Stop();
  IsDownloading = false;
}

static void AsksNobody(DownloadStep& step) { step.IsBackground = true; }

std::shared_ptr<BatchQueue> LevelBGDownload::QueueFor(int levelId) const {
  const LevelListInfo* level = LevelListInfoService::getInstance().GetInfo(levelId);
  if (levelId <= AppConst::InBundleLevel || !level) return nullptr;
  return QueueOf(StepsFor(PackagesOf(*level), AsksNobody));
}

std::shared_ptr<BatchQueue> EnglishLevelBGDownload::QueueFor(int levelId) const {
  using enum EnglishLevelResType;
  return SilentQueueOf(PackagesOf(EnglishLevelResService::getInstance(), levelId, {Video, Card, Read, Game}));
}

std::shared_ptr<BatchQueue> BackgroundDownload::SilentQueueOf(const std::vector<NeededPackage>& packages) {
  return QueueOf(StepsFor(packages, AsksNobody, StepFamily::English));
}

}  // namespace sprout
