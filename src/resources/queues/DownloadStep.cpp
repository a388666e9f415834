/*
 * Downloads one package as a step of a queue and checks the file by its hash. The path leads from
 * Begin through Start, AskPermission and Transfer to Register, whose callbacks continue with Check
 * or TransferFailed; Settle and GiveUp end the step. `isDownloading` is true while the step has a
 * transfer of its own or pauses before a restart, and only then does a stall event count.
 * `isStopped` keeps late answers from starting another transfer. Workers, timers and the parental
 * gate hold the step alive with Keep(this), so their callbacks must look at these flags again.
 */
#include "resources/queues/DownloadStep.h"

#include "engine/core/Workers.h"
#include "engine/files/Files.h"
#include "engine/sound/AudioSource.h"
#include "net/Assist.h"
#include "platform/AppConst.h"
#include "platform/MsgConst.h"
#include "platform/TextFormats.h"
#include "resources/FileUtil.h"
#include "resources/QETag.h"
#include "resources/download/DownlaodFile.h"
#include "resources/download/DownloadHelper.h"
#include "resources/lists/AppCrashCache.h"
#include "ui/GameManager.h"

namespace sprout {

// Has a side effect: if the disk is full, CanSkinException is cleared as well. An empty result
// means that the error has another cause.
std::string PackageStep::FullDisk(const Error& error) {
  std::string text = FileUtil::CheckDiskFullException(error);
  if (!text.empty()) CanSkinException = false;
  return text;
}

DownloadStep::DownloadStep(const DownloadKind& kind, std::shared_ptr<PackageRecord> res, bool canSkin,
                           std::string_view stallEvent)
    : PackageStep(QueueItemType::Download, std::move(res), canSkin), kind(kind) {
  stalls = Bus::Listen(stallEvent, [this](std::string moduleName, int itemId) {
    // The event is not addressed to one step, so module and level must both match.
    const bool isOwn = moduleName == resInfo->ModuleName && itemId == resInfo->LevelId;
    if (isDownloading && isOwn) Restart();
  });
}

void DownloadStep::Begin() {
  // Begin can run again, for example from Join. A leftover `isStopped` would make the step ignore
  // the answer of the parental gate.
  isDownloading = isStopped = false;
  if (resInfo->IsComplete()) Complete();
  else Start();
}

// Checks a downloaded file by its hash. A damaged file is deleted, so that the next attempt starts from the
// beginning.
static bool IsRight(const std::string& path) {
  if (FileUtil::CheckZipMd5(path)) return true;
  LogInfo("校验失败，fileName={},fileMd5={},fileCode = {}", Paths::Name(path), Paths::Stem(path),
          QETag::CalcHash(path));
  (void)Delete(path);
  return false;
}

void DownloadStep::Start() {
  if (resInfo->LevelFile.empty()) return GiveUp("下载地址为空");
  if (kind.logsAddress) LogInfo("url={}", resInfo->LevelFile);
  if (!FileExists(SavePath())) return AskPermission();
  // If the file already exists, it is checked first. The application may have been closed after the download,
  // before the check.
  Work([path = SavePath()] { return IsRight(path); },
       [self = Keep(this)](bool isRight) {
         // A right file ends the step successfully even if it was stopped during the check, since
         // nothing has to be transferred any more. `isStopped` just blocks the way to a new
         // download.
         if (isRight) self->Settle(true);
         else if (!self->isStopped) self->AskPermission();
       });
}

void DownloadStep::AskPermission() {
  auto self = Keep(this);
  auto gate = [self](bool passed) {
    // If the step was stopped while the parental gate was open, the adult's answer is ignored.
    if (self->isStopped) return;
    passed ? self->Transfer() : self->Refuse(self->kind.closedGate);
  };
  auto refuse = [self](std::string reason) { self->GiveUp(std::move(reason)); };
  // An update is treated like background work: nobody is asked. If it isn't permitted, GiveUp ends
  // it with Complete.
  const bool asksNobody = IsBackground || resInfo->UpdateLevel;
  // If the result is false, the decision is left to `gate` or `refuse`. With `asksNobody` the step
  // doesn't wait for an answer and must end itself, or the queue would be stuck on it.
  if (DownloadHelper::CheckPermissions(gate, refuse, asksNobody)) Transfer();
  else if (asksNobody) GiveUp({});
}

void DownloadStep::Transfer() {
  OnInProgress.Raise();
  isDownloading = true;
  // There are three outcomes: an error ends the step, a null handler means that another step is
  // already downloading this file, and a handler of its own is registered.
  auto started = StartTransfer();
  if (!started) {
    // A full disk is tested first, because it has its own message and clears CanSkinException. A
    // file in use is reported to the user but not logged as an error.
    if (std::string full = FullDisk(started.error()); !full.empty()) return GiveUp(std::move(full));
    if (!IsInUse(started.error())) LogError("{}", started.error().detail);
    return GiveUp(StartFailedText(started.error()));
  }
  if (kind.showsPanel) ShowPanel();
  if (!*started) return Join();
  resInfo->DownloadStatus = DownloadStatus::Downloading;
  Register(**started);
}

std::string DownloadStep::StartFailedText(const Error& error) const {
  return IsInUse(error) ? "下载失败，临时文件被占用，请重试下载" : "下载失败，初始化下载器异常，请重试下载";
}

// Waits while the same file is being downloaded by another step. As soon as that download has ended,
// successfully or not, this step starts again.
void DownloadStep::Join() {
  // The step has no transfer of its own while it waits, so a stall event must not restart it.
  isDownloading = false;
  // The handler is looked up anew in each round, because it may be gone half a second later. Begin
  // then finds the finished file and checks it, or downloads the file itself.
  const DownloadHandler* other = Service().Find(resInfo->LevelFile);
  if (!other) return Begin();
  if (other->Share() < 1) Tell(other->Share(), other->DownedLength(), other->TotalLength());
  // Stored in `restart`, so that Stop also cancels the waiting.
  restart = After(0.5, [self = Keep(this)] { self->Join(); }, nullptr, TimeKind::Real);
}

void DownloadStep::Tell(float share, int64_t downloaded, int64_t total) {
  if (ActionProgress)
    ActionProgress(resInfo->ModuleName, resInfo->LevelId, Identify, share, downloaded, total);
  if (kind.showsPanel) ShowProgress(share, downloaded, total);
}

Result<DownloadHandler*> DownloadStep::StartTransfer() {
  return DownlaodFile::_Instance().StartDownload(resInfo->LevelFile, SavePath());
}
DownlaodFile& DownloadStep::Service() const { return DownlaodFile::_Instance(); }
void DownloadStep::StopTransfer() {
  // `transfer` is set in Register, so a step that has only waited in Join doesn't stop the other
  // step's download.
  if (transfer && transfer->IsRunning()) Service().StopDownload(transfer->url);
}

void DownloadStep::Register(DownloadHandler& handler) {
  transfer = &handler;
  handler.ModuleName = resInfo->ModuleName;
  handler.ItemId = resInfo->LevelId;
  handler.Identify = Identify;
  // The callbacks hold a weak pointer, because the queue owns the step. If the queue is destroyed, nobody
  // needs the progress any more.
  std::weak_ptr<DownloadStep> weak = Keep(this);
  handler.RegisteProgressIdentify(
      [weak](std::string, int, std::string, float share, int64_t done, int64_t total) {
        if (auto self = weak.lock()) self->Tell(share, done, total);
      });
  handler.RegisteCompleteIdentify([weak](std::string, int, std::string, std::string) {
    if (auto self = weak.lock()) self->Check();
  });
  handler.RegisteErrorIdentify([weak](std::string, int, std::string, std::string message) {
    if (auto self = weak.lock()) self->TransferFailed(message);
  });
}

void DownloadStep::ShowPanel() {
  const std::string level = Msg.empty() ? "第" + LevelNumber() + resInfo->GetItemUnin() : Msg;
  GameManager::Instance().ShowProgress("提示", level + resInfo->GetItemName() + Stage(), false);
}
void DownloadStep::ShowProgress(float share, int64_t downloaded, int64_t total) {
  GameManager::Instance().UpdateProgress(share, downloaded, total);
}

void DownloadStep::Check() {
  isDownloading = false;
  ShowCheck();
  // If an interrupted download was resumed, the file may consist of parts of two versions. In that case, it
  // is downloaded again without an error message.
  const bool mayBeMixed = transfer && transfer->WasResumed();
  // `mayBeMixed` was read before the work starts, because `transfer` can have changed by the time
  // the result arrives.
  Work([path = SavePath()] { return IsRight(path); },
       [self = Keep(this), mayBeMixed](bool isRight) {
         if (isRight || !mayBeMixed || self->isStopped) self->Settle(isRight);
         else self->Start();
       });
}

void DownloadStep::Settle(bool isRight) {
  if (isRight) {
    // Status and version are set before Complete, so that code which runs there sees the new
    // state. Save follows in both cases.
    resInfo->DownloadStatus = resInfo->CompleteStatus();
    resInfo->LocalVersion = resInfo->Version;
    Complete();
  } else {
    GiveUp(DamagedText());
  }
  Save();
}

std::string DownloadStep::DamagedText() const {
  return fmt::format("{}{}_{}", kind.damaged, resInfo->GetItemName(), resInfo->LevelId);
}

void DownloadStep::TransferFailed(const std::string& message) {
  isDownloading = false;
  if (message == AppConst::NoNetworkAlertMsg) return GiveUp(message);
  if (message == FileUtil::DiskIsFull) CanSkinException = false;
  // The step outlives GiveUp here, because the callback in Register holds a strong pointer during
  // the call. The lines below still use its fields.
  GiveUp(FailedText(message, transfer ? transfer->Refusal() : WebReply{}));
  if (!kind.clearsLevel) return;
  AssistService.AddException(kind.name, resInfo->LevelId, "下载异常",
                             fmt::format("moduleName={};itemId={};{}", resInfo->ModuleName, resInfo->LevelId,
                                         Identify.empty() ? "" : "identify=" + Identify));
  // After a failed first download the level is deleted. In an update it is kept, since its old
  // version is still playable.
  if (resInfo->ModuleName == AppConst::LevelModuleName && !resInfo->UpdateLevel)
    StartGlobalTask(ApplicationUtil::DelChineseLevel(resInfo->LevelId));
}

void DownloadStep::Restart() {
  auto self = Keep(this);
  // With `mostRestarts` 2, the first two stalls restart the transfer and the third gives up. A
  // negative value means no limit.
  if (kind.mostRestarts >= 0 && reloadDownloadTimes >= kind.mostRestarts)
    return GiveUp(std::string(AppConst::NoNetworkAlertMsg));
  ++reloadDownloadTimes;
  // Stops just the transfer and leaves `isDownloading` true, because the timer below tests it. If
  // Stop or the end of the transfer clears it during the pause, the restart doesn't happen.
  StopTransfer();
  if (kind.showsPanel) ShowPanel();
  OnSlow.Raise();
  if (!IsBackground) PlayOneShot(Load<Clip>("Audios/Common/wait"));
  restart = After(
      kind.pause,
      [self] {
        if (self->isDownloading && !self->resInfo->IsComplete()) self->Start();
      },
      nullptr, TimeKind::Real);
}

void DownloadStep::Stop() {
  // The flags change before the transfer is stopped, so that anything triggered by StopTransfer
  // already finds the step stopped. `restart` can be the pause of Restart or the waiting of Join;
  // both end here.
  isDownloading = false;
  isStopped = true;
  restart.Cancel();
  StopTransfer();
}

// Ends the step after a failed download. If the package was only being updated, this is no error, because the
// old version can still be played.
void DownloadStep::GiveUp(std::string message) {
  // Keeps the step alive to the end of this method, even if the queue lets go of it during Fail or
  // Complete.
  auto self = Keep(this);
  Stop();
  if (!resInfo->UpdateLevel) return Fail(std::move(message));
  LogInfo("{} {} is not updated. {}", resInfo->ModuleName, resInfo->LevelId, message);
  // LocalVersion is not touched on this path, so the record still names the old version.
  Complete();
}

void DownloadStep::Refuse(std::string message) {
  // Must come before GiveUp, which can already run Fail.
  CanSkinException = false;
  GiveUp(std::move(message));
}

// Each DownloadKind holds the settings that one sub-app uses for its download steps.

static constexpr DownloadKind Literacy{
    .name = "DownloadQueueItem", .damaged = "文件完整性校验失败，", .mostRestarts = 2, .pause = 3};
// With `clearsLevel` false, a failed transfer is neither passed to AssistService nor followed by
// the deletion of a level.
static constexpr DownloadKind English{.name = "EnglishDownloadQueueItem",
                                      .damaged = "文件完整性校验失败，",
                                      .mostRestarts = 2,
                                      .clearsLevel = false};
// Without a panel, progress goes to ActionProgress alone. `closedGate` is the message with which
// the step ends if the parental gate isn't passed.
static constexpr DownloadKind Batch{.name = "BatchDownloadItem",
                                    .damaged = "文件完整性校验失败，",
                                    .showsPanel = false,
                                    .logsAddress = true,
                                    .closedGate = "4G使用未通过家长验证"};
static constexpr DownloadKind EnglishBatch{.name = "EnglishBatchDownloadItem",
                                           .damaged = "文件完整性校验失败，",
                                           .showsPanel = false,
                                           .clearsLevel = false,
                                           .closedGate = "4G使用未通过家长验证"};

DownloadQueueItem::DownloadQueueItem(std::shared_ptr<PackageRecord> res, bool canSkin)
    : DownloadStep(Literacy, std::move(res), canSkin, MsgConst::ReloadDownload) {}
EnglishDownloadQueueItem::EnglishDownloadQueueItem(std::shared_ptr<PackageRecord> res, bool canSkin, bool)
    : DownloadStep(English, std::move(res), canSkin, MsgConst::ReloadDownload) {}
BatchDownloadItem::BatchDownloadItem(std::shared_ptr<PackageRecord> res, bool canSkin)
    : DownloadStep(Batch, std::move(res), canSkin, MsgConst::ReloadDownload) {}
EnglishBatchDownloadItem::EnglishBatchDownloadItem(std::shared_ptr<PackageRecord> res, bool canSkin)
    : DownloadStep(EnglishBatch, std::move(res), canSkin, MsgConst::ReloadDownload) {}

// ShowPanel puts this number between "第" and the unit, but only if Msg is empty.
std::string EnglishDownloadQueueItem::LevelNumber() const {
  return ApplicationUtil::GetChineseNum(resInfo->LevelId);
}

}  // namespace sprout
