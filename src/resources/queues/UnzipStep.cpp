#include "resources/queues/UnzipStep.h"

#include <set>

#include "engine/core/Workers.h"
#include "engine/files/Archive.h"
#include "engine/files/Files.h"
#include "resources/FileUtil.h"
#include "resources/queues/Unpacking.h"
#include "ui/GameManager.h"

namespace sprout {

// For each package that is being unpacked, the steps that wait for it. There can be several, because a child
// may open a level that is already being unpacked in the background.
static auto& running = *new std::map<std::string, std::vector<std::shared_ptr<UnzipStep>>>;
// The paths of package files that steps still have to unpack. A path can be listed several times, because
// levels with the same contents share a file.
static auto& needed = *new std::multiset<std::string>;
static auto& afterwards = *new std::vector<std::function<void()>>;

void AfterUnpacking(std::function<void()> action) {
  if (running.empty()) action();
  else afterwards.push_back(std::move(action));
}

bool WillBeUnpacked(const std::string& zip) { return needed.contains(zip); }

UnzipStep::UnzipStep(std::shared_ptr<PackageRecord> res, bool canSkin, std::string zip, std::string folder)
    : PackageStep(QueueItemType::UnZip, std::move(res), canSkin),
      zipFilePath(std::move(zip)),
      itemPath(std::move(folder)),
      need(needed.insert(zipFilePath)) {}

UnzipStep::~UnzipStep() { Release(); }

void UnzipStep::Release() {
  if (need) needed.erase(*std::exchange(need, std::nullopt));
}

void UnzipStep::Begin() {
  const bool mayBeNewer = resInfo->UpdateLevel && resInfo->IsComplete() && FileExists(zipFilePath);
  if (!mayBeNewer) return Settle(false);
  Work([zip = zipFilePath] { return FileUtil::CheckZipMd5(zip); },
       [self = Keep(this)](bool isRight) { self->Settle(isRight); });
}

// True if an old version of the package is on the device. It can be played if the update fails.
static bool HasOld(const PackageRecord& package, const std::string& folder) {
  return package.UpdateLevel && FolderExists(folder);
}

void UnzipStep::Settle(bool isUpdate) {
  if ((resInfo->IsUnZiped || HasOld(*resInfo, itemPath)) && !isUpdate) Complete();
  else Unpack(isUpdate);
}

static void DeletePackage(const std::string& zip) {
  if (auto gone = Delete(zip); !gone) LogWarning("删除压缩文件失败，错误：{}", gone.error().detail);
}

// True if unpacking has failed because the target folder can't be written, and not because of a damaged
// package or a full disk.
static bool IsFolderStuck(const Result<void>& unpacked) {
  return !unpacked && !unpacked.error().message.starts_with("数据包") &&
         FileUtil::CheckDiskFullException(unpacked.error()).empty();
}

void UnzipStep::Unpack(bool isUpdate) {
  ShowPanel();
  const std::string both = zipFilePath + " " + itemPath;
  if (auto found = running.find(both); found != running.end()) return found->second.push_back(Keep(this));
  if (!FileExists(zipFilePath)) {
    auto self = Keep(this);
    resInfo->DownloadStatus = DownloadStatus::WaitDownload;
    Fail("未找到关卡数据包，点击后重新下载");
    return Save();
  }
  OnInProgress.Raise();
  // If a package can't be unpacked, its file is deleted and the package is downloaded again later. There is
  // one exception: if only the old folder can't be replaced, the file is kept for the next attempt, and the
  // old version is played.
  const bool hasOld = HasOld(*resInfo, itemPath);
  auto unpack = [zip = zipFilePath, folder = itemPath, isUpdate, hasOld]() -> Result<void> {
    Result<void> done = isUpdate ? Result<void>() : CreateFolder(folder);
    if (done) done = isUpdate ? sprout::Unpack(zip, folder) : FileUtil::Upzip(zip, folder);
    if (!done && !(hasOld && IsFolderStuck(done))) DeletePackage(zip);
    return done;
  };
  running[both] = {Keep(this)};
  Work(unpack, [both, zip = zipFilePath, hasOld](Result<void> done) {
    const auto waiting = running.extract(both);
    for (auto& step : waiting.mapped()) step->Release();
    const bool keepsOld = hasOld && IsFolderStuck(done);
    if (keepsOld) LogWarning("更新版本：删除旧版本游戏文件失败,ex={}", done.error().detail);
    for (auto& step : waiting.mapped()) keepsOld ? step->Complete() : step->OnUnpacked(done);
    // The package file is deleted only after the list of packages is saved. If the application crashes in
    // between, the file is still there and can be unpacked again.
    if (done)
      FileUtil::AfterSaving([zip] {
        if (!needed.contains(zip)) RunOnWorker([zip] { DeletePackage(zip); });
      });
    for (auto& action : std::exchange(afterwards, {})) AfterUnpacking(std::move(action));
  });
}

void UnzipStep::OnUnpacked(const Result<void>& unpacked) {
  if (unpacked) {
    resInfo->IsUnZiped = true;
    resInfo->LocalVersion = resInfo->Version;
    resInfo->UpdateLevel = false;
    Complete();
    return Save();
  }
  LogWarning("{}", unpacked.error().detail);
  resInfo->DownloadStatus = DownloadStatus::WaitDownload;
  const std::string full = FullDisk(unpacked.error());
  if (HasOld(*resInfo, itemPath)) Complete();
  else
    Fail(full.empty() ? "关卡数据包解压失败，点击重新下载,错误信息:" + unpacked.error().message
                      : "关卡数据包解压失败,错误原因:" + full);
  Save();
}

void UnZipResQueueItem::ShowPanel() {
  GameManager::Instance().ShowProgress(
      progressTitle.empty() ? "提示" : progressTitle,
      progressMsg.empty() ? resInfo->GetItemName() + "正在解压中..." : progressMsg, true);
}

}  // namespace sprout
