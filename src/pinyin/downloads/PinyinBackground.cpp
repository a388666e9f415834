/*
 * Keeps the lesson packages current through a queue that loads one package at a time.
 * BackgroundDownloadRes picks outdated packages and those near the child's lesson, and hands them
 * to DownloadLevelServiceSpell. StartDownload fetches the first one; Complete checks the file,
 * updates the package's state and starts the next. `IsDownloading` holds this chain together: it
 * is set while a package is fetched and checked, and clearing it through StopDownload ends the
 * chain.
 */
#include "pinyin/downloads/PinyinBackground.h"

#include "engine/core/Workers.h"
#include "engine/device/HostDevice.h"
#include "engine/files/Files.h"
#include "pinyin/downloads/DownlaodFileSpell.h"
#include "pinyin/downloads/PinyinSteps.h"
#include "pinyin/lessons/LevelListService.h"
#include "pinyin/lessons/LevelResListServiceSpell.h"
#include "pinyin/progress/ProgressService.h"
#include "platform/AppConst.h"
#include "platform/DataConverter.h"
#include "platform/MsgConst.h"
#include "platform/PreferenceKeys.h"
#include "resources/FileUtil.h"

namespace sprout {

DESCRIBE(DownloadLevelBehaviour, Method(RequestCacheTime), Method(BackgroundDownloadRes),
         Method(StopBgDownload));

namespace {

constexpr int MostErrors = 1;  // a damaged package is downloaded once more before it is given up

LevelResListServiceSpell& Packages() { return LevelResListServiceSpell::getInstance(); }

// Returns whether a lesson is close enough to the child's current one to be downloaded now.
bool IsNear(int lesson, int current) {
  if (lesson == 1) return AppConstSpell::Is_LoadRes_Local_Level1;
  // At lesson 7, lessons 2 to 15 are near and lesson 16 isn't. From lesson 11 on, all of them from
  // lesson 2 up are.
  return (lesson >= 2 && lesson <= 10) || (lesson >= 11 && lesson <= 15 && current >= 6) ||
         (lesson >= 16 && current >= 11);
}

// Versions below 1 count as 1, so a stored 0 isn't older than a 1 from the list.
float VersionNumber(const std::string& version) { return std::max(1.f, DataConverter::ToFloat(version, 1)); }

}  // namespace

DownloadLevelServiceSpell::DownloadLevelServiceSpell() {
  // A background download that hits a network error arrives here as a stall. The message is
  // ignored while this queue has no download of its own.
  stalls = Bus::Listen(MsgConstSpell::ReloadDownload, [this](std::string, int) {
    if (!IsDownloading) return;
    StopDownload();
    // moves the package whose download has stalled to the end of the queue
    std::ranges::rotate(downloadList, std::next(downloadList.begin()));
    StartDownload();
  });
}

std::string DownloadLevelServiceSpell::GetFilePath(const LocalLevelResInfo& item) {
  return PinyinFilePath(item);
}
bool DownloadLevelServiceSpell::CheckZipMd5(const std::string& filePath) {
  return FileUtil::CheckZipMd5(filePath);
}

void DownloadLevelServiceSpell::AddItem(Item item) {
  // A package that is already waiting keeps its place and its error count.
  if (std::ranges::find(downloadList, item) != downloadList.end()) return;
  item->DownloadErrNum = 0;
  downloadList.push_back(std::move(item));
}

// Puts a package at the front: A, B, C becomes C, A, B for C. Its old entry is removed first, so
// it isn't queued twice. This doesn't start a download; that takes a call of StartDownload.
void DownloadLevelServiceSpell::InsertItem(Item item) {
  for (auto& other : downloadList) other->DownloadStatus = DownloadStatus::WaitDownload;
  std::erase(downloadList, item);
  item->DownloadStatus = DownloadStatus::WaitDownload;
  item->DownloadErrNum = 0;
  downloadList.insert(downloadList.begin(), std::move(item));
}

void DownloadLevelServiceSpell::StartDownload() {
  // Removes packages that need no download until one can be started; then the method returns, and
  // Complete goes on with the queue.
  while (!downloadList.empty()) {
    const Reachability network = HostDevice::Get().Network();
    const bool mayUseMobile = AppConstSpell::UserDefault_Setting4GBgDownload.Get(0) != 0;
    // The queue is kept, so a later call can continue once the network allows it.
    if (network == Reachability::None || (network == Reachability::Mobile && !mayUseMobile)) return;
    Item item = downloadList.front();
    // A package without an address would block the queue, so it is dropped like a finished one.
    if (item->IsComplete() || item->LevelFile.empty()) {
      if (!item->IsComplete()) LogInfo("下载url为空");
      downloadList.erase(downloadList.begin());
      continue;
    }
    auto started = DownlaodFileSpell::_Instance().StartDownload(item->LevelFile, GetFilePath(*item), true,
                                                                true, item->LevelId);
    if (!started) {
      StopDownload();
      // An empty text means that the disk isn't full; the error is logged and the queue stays.
      // With a full disk the other packages wouldn't fit either, so the queue is emptied.
      if (FileUtil::CheckDiskFullException(started.error()).empty()) LogError("{}", started.error().detail);
      else downloadList.clear();
      return;
    }
    // No handler means that nothing was started, so `IsDownloading` must not be set.
    if (!*started) return;
    (*started)->RegisteCompleteBack([this, item](std::string, int, std::string) { Complete(item); });
    IsDownloading = true;
    // Remembers the address for StopDownload, because the package may no longer be first in the
    // queue by then.
    fetched = item->LevelFile;
    item->DownloadStatus = DownloadStatus::Downloading;
    return;
  }
  LogInfo("下载队列空");
}

void DownloadLevelServiceSpell::Complete(Item item) {
  // The check gets its own copy of the path, and its result goes to the second function, which
  // changes the queue.
  Work([path = GetFilePath(*item)] { return CheckZipMd5(path); },
       [this, item](bool isRight) {
         if (isRight) {
           item->DownloadStatus = item->CompleteStatus();
           // Records what was loaded, so that CheckVersion no longer takes the package for
           // outdated.
           item->LocalVersion = item->Version;
           std::erase(downloadList, item);
         } else {
           LogWarning("Md5校验失败");
           (void)Delete(GetFilePath(*item));
           // With a limit of 1, the first failure leaves the package in front and it is loaded
           // again. The second raises the count to 2 and removes it.
           if (++item->DownloadErrNum > MostErrors) {
             item->DownloadErrNum = 0;
             std::erase(downloadList, item);
           }
         }
         Packages().SaveConfig();
         // Starts the next background download, unless StopDownload was called while the package was being
         // checked. Screens that download the packages of a lesson themselves call StopDownload first.
         if (std::exchange(IsDownloading, false)) StartDownload();
       });
}

void DownloadLevelServiceSpell::StopDownload() {
  // The queue itself stays as it is, so StartDownload can take it up again.
  if (IsDownloading) DownlaodFileSpell::_Instance().StopDownload(fetched);
  IsDownloading = false;
}

void DownloadLevelBehaviour::RequestCacheTime() {
  LevelDalSpell::GetCacheTime([self = Ref(this)](const CacheTimeInfoPinYin* times) {
    auto& service = CacheTimeServiceSpell::getInstance();
    // Without an answer the stored times stay as they are, and the lists are still refreshed.
    if (times) {
      service.CacheTime().ResTime = times->ResTime;
      service.CacheTime().SceneTime = times->SceneTime;
      service.SaveConfig();
    }
    // Checked only after saving, because the times belong to the service and are worth keeping
    // even if this component is gone.
    if (!self) return;
    self->RequestLevelList();
    self->RequestLevelResList();
  });
}

void DownloadLevelBehaviour::RequestLevelList() { Refresh<LevelListService>(); }

void DownloadLevelBehaviour::RequestLevelResList() { Refresh<LevelResListServiceSpell>(); }

void DownloadLevelBehaviour::BackgroundDownloadRes(bool mainScenLoad) {
  auto& service = DownloadLevelServiceSpell::getInstance();
  // Background downloads are on unless the setting was switched off. A running download isn't
  // disturbed, since its end starts the next one anyway.
  if (AppConstSpell::UserDefault_Background_Download.Get(1) == 0 || service.IsDownloading) return;
  if (Packages().GetList().empty()) return;
  // Lets the main scene through only once. The test for an empty list comes before it, so a call
  // made before the packages are known doesn't use up this one run.
  if (mainScenLoad && std::exchange(isLoadedForMainScene, true)) return;
  const int current = ProgressService::getInstance().StudyingLevel();
  // Runs before the selection, because it can set outdated packages back to waiting.
  CheckVersion(current);
  // AddItem ignores the packages that CheckVersion has just queued.
  for (auto&& item : Packages().GetList())
    if (!item->IsComplete() && !item->LevelFile.empty() && !item->IsNoBgDownload &&
        IsNear(item->LevelId, current))
      service.AddItem(item);
  service.StartDownload();
}

void DownloadLevelBehaviour::CheckVersion(int curStudyLevel) {
  bool isChanged = false;
  for (auto&& item : Packages().GetList()) {
    // Up to lesson 9, updates for lessons from 16 on are put off, and their old files stay.
    if (item->LevelId >= 16 && curStudyLevel <= 9) continue;
    if (VersionNumber(item->LocalVersion) >= VersionNumber(item->Version)) continue;
    const std::string path = PinyinFilePath(*item);
    // An unpacked package is only marked for an update. Otherwise the old file is deleted if there
    // is one; a failure is logged and the package is queued all the same.
    if (item->IsUnZiped) item->UpdateLevel = true;
    else if (auto gone = FileExists(path) ? Delete(path) : Result<void>(); !gone)
      LogWarning("Delete {} error:{}", path, gone.error().detail);
    item->DownloadStatus = DownloadStatus::WaitDownload;
    // An outdated package is queued here even if IsNear would turn it down.
    if (!item->IsNoBgDownload) DownloadLevelServiceSpell::getInstance().AddItem(item);
    isChanged = true;
  }
  // Saves once for all changes, and not at all if every package was current.
  if (isChanged) Packages().SaveConfig();
}

}  // namespace sprout
