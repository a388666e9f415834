/*
 * Runs a list of packages through DownlaodFile and refills free slots as downloads end. Add fills
 * `downloadList` and StartDownload begins; after that, a completion, an error, a stall or the stop
 * of a running package lowers `queueNum` and calls DownloadNext. `DownloadStatus` goes from
 * WaitDownload to Downloading and then to WaitVerify. A package leaves the list when it completes,
 * fails or is stopped, but stays there when a stalled download is restarted.
 */
#include "resources/download/Downloader.h"

#include "platform/AppConst.h"
#include "platform/MsgConst.h"
#include "resources/FileUtil.h"
#include "resources/download/DownlaodFile.h"
#include "resources/download/DownloadHelper.h"

namespace sprout {

// Each MultiDownloader has its own `queueNum`, so two lists can together run ten downloads.
static constexpr int queueMaxNum = 5;

MultiDownloader::MultiDownloader() {
  stalls = Bus::Listen(MsgConst::ReloadDownload,
                       [this](std::string module, int itemId) { Restart(module, itemId); });
}

void MultiDownloader::Add(std::shared_ptr<PackageRecord> itemInfo) {
  if (std::ranges::find(downloadList, itemInfo) == downloadList.end())
    downloadList.push_back(std::move(itemInfo));
}

// Starts waiting downloads, up to five. Downloads that are already running aren't counted, so more than five
// may run after a second call.
void MultiDownloader::StartDownload() {
  queueNum = 0;
  DownloadNext();
}

void MultiDownloader::DownloadNext() {
  // Loops over a copy, because a failed start reaches Error, which erases the package from
  // `downloadList`. Only a successful start takes a slot: with `queueNum` at 3 and four waiting
  // packages, two start and `queueNum` ends at 5.
  for (auto& item : std::vector(downloadList))
    // A callback may have removed the package from `downloadList` in the meantime, so this is checked again.
    if (queueNum < queueMaxNum && item->DownloadStatus == DownloadStatus::WaitDownload &&
        std::ranges::count(downloadList, item) && Download(item))
      ++queueNum;
}

bool MultiDownloader::Download(const std::shared_ptr<PackageRecord>& item) {
  auto started = DownlaodFile::_Instance().StartDownload(item->LevelFile, item->SavePath, false);
  if (!started) {
    LogWarning("{}", started.error().detail);
    const std::string full = FileUtil::CheckDiskFullException(started.error());
    Error(item->ModuleName, item->LevelId, full.empty() ? started.error().message : full);
    return false;
  }
  DownloadHandler* handler = *started;
  // If the package's URL is already being downloaded, the package keeps waiting in the list.
  if (!handler) return false;
  // The handler passes these two values to its callbacks and to the stall message; Take and
  // Restart find the package by them.
  handler->ModuleName = item->ModuleName;
  handler->ItemId = item->LevelId;
  item->DownloadStatus = DownloadStatus::Downloading;
  handler->RegisteProgressLength(
      [this](std::string module, int itemId, float share, int64_t done, int64_t total) {
        // The member is read at each call, so a screen can set or remove it while downloads run.
        if (ProgressCallback) ProgressCallback(std::move(module), itemId, share, done, total);
      });
  handler->RegisteCompleteBack([this](std::string module, int itemId, std::string) {
    // Frees the slot before DownloadNext runs; at 5 running downloads, nothing new would start
    // otherwise.
    --queueNum;
    if (auto item = Take(module, itemId)) item->DownloadStatus = DownloadStatus::WaitVerify;
    if (CompleteCallback) CompleteCallback(module, itemId);
    DownloadNext();
  });
  handler->RegisteErrorBack([this](std::string module, int itemId, std::string message) {
    --queueNum;
    Error(module, itemId, message);
    DownloadNext();
  });
  return true;
}

// Restarts a stalled download. The parents' rules are checked again first, because the device may have
// changed from Wi-Fi to mobile data.
void MultiDownloader::Restart(const std::string& module, int itemId) {
  // Other lists listen to the same message, so a package that isn't downloading in this list is
  // ignored.
  auto stalled = std::ranges::find_if(downloadList, [&](auto& item) {
    return item->ModuleName == module && item->LevelId == itemId &&
           item->DownloadStatus == DownloadStatus::Downloading;
  });
  if (stalled == downloadList.end()) return;
  --queueNum;
  // With `noAlert` set, no callback runs here, so `stalled` stays valid.
  if (DownloadHelper::CheckPermissions({}, {}, true)) {
    // The old handler must go first, because Fetch returns null for a URL that is still running.
    // DownloadNext can then resume from the temporary file.
    DownlaodFile::_Instance().StopDownload((*stalled)->LevelFile);
    (*stalled)->DownloadStatus = DownloadStatus::WaitDownload;
    // The status is already WaitDownload, so a Stop from within this callback doesn't lower
    // `queueNum` again.
    if (SlowCallback) SlowCallback(module, itemId);
  } else {
    Error(module, itemId, std::string(AppConst::NoNetworkAlertMsg));
  }
  DownloadNext();
}

void MultiDownloader::Error(const std::string& module, int itemId, const std::string& message) {
  if (auto item = Take(module, itemId)) {
    // The package has left the list but can be added again later, and its loaded part is kept.
    item->DownloadStatus = DownloadStatus::WaitDownload;
    DownlaodFile::_Instance().StopDownload(item->LevelFile);
  }
  if (ErrorCallback) ErrorCallback(module, itemId, message);
}

std::shared_ptr<PackageRecord> MultiDownloader::Take(const std::string& module, int itemId) {
  auto found = std::ranges::find_if(
      downloadList, [&](auto& item) { return item->ModuleName == module && item->LevelId == itemId; });
  if (found == downloadList.end()) return nullptr;
  // Copies the pointer before the erase, which invalidates `found`.
  auto item = *found;
  downloadList.erase(found);
  return item;
}

void MultiDownloader::Stop(const std::shared_ptr<PackageRecord>& item) {
  // A package that waits for verification has already left the list and given up its slot.
  if (item->DownloadStatus >= DownloadStatus::WaitVerify) return;
  if (item->DownloadStatus == DownloadStatus::Downloading) --queueNum;
  DownlaodFile::_Instance().StopDownload(item->LevelFile);
  item->DownloadStatus = DownloadStatus::WaitDownload;
  std::erase(downloadList, item);
  DownloadNext();
}

void MultiDownloader::StopAll(Action) {
  for (auto& item : std::exchange(downloadList, {})) {
    // Waiting packages have no transfer of their own to stop; they just drop out with the old
    // list.
    if (item->DownloadStatus != DownloadStatus::Downloading) continue;
    DownlaodFile::_Instance().StopDownload(item->LevelFile);
    item->DownloadStatus = DownloadStatus::WaitDownload;
  }
  queueNum = 0;
}

}  // namespace sprout
