#include "navigation/packages/PackageOpener.h"

#include "engine/core/Bus.h"
#include "navigation/loading/LoadingCtrl.h"
#include "navigation/packages/PackageFailure.h"
#include "platform/MsgConst.h"
#include "resources/download/DownloadHelper.h"
#include "resources/queues/PackageSteps.h"
#include "ui/GameManager.h"
#include "ui/Say.h"

namespace sprout {

static void ShowBox(std::string_view state) {
  GameManager::Instance().ShowProgress("提示", fmt::format("正在下载关卡资源{}", state), true);
}

void PackageOpener::OnDestroy() {
  if (showsLoading && requests > 0 && GameManager::Exists()) HideLoading();
  if (!follows) return;
  // Closes the box of a running download, because nothing closes it after this screen's end.
  if (downloadNum > 0 && GameManager::Exists()) DownloadEnded();
  auto& downloader = Transfers();
  downloader.CompleteCallback = nullptr;
  downloader.ProgressCallback = nullptr;
  downloader.ErrorCallback = nullptr;
  downloader.SlowCallback = nullptr;
}

void PackageOpener::RequestList() {
  requestListComplete = false;
  BeginRequest(kind.listTexts);
  const auto end = [self = Ref(this)](Result<void> refreshed) {
    if (self)
      self->EndRequest(self->kind.listTexts, bool(refreshed), !self->kind.titles.isEmpty(),
                       self->requestListComplete);
  };
  kind.titles.refresh(end, Refetch::IfChanged);
}

void PackageOpener::RequestResList(bool inAnyCase) {
  requestResComplete = false;
  BeginRequest(kind.packageTexts);
  const auto end = [self = Ref(this)](Result<void> refreshed) {
    if (self)
      self->EndRequest(self->kind.packageTexts, bool(refreshed), !self->kind.packages().IsEmpty(),
                       self->requestResComplete);
  };
  kind.packages().Refresh(end, inAnyCase ? Refetch::Always : Refetch::IfChanged);
}

void PackageOpener::BeginRequest(const ListTexts& texts) {
  ++requests;
  if (showsLoading) ShowLoading(texts.loading);
}

void PackageOpener::EndRequest(const ListTexts& texts, bool isOk, bool isStored, bool& isComplete) {
  isComplete = isOk || (isStored && !reportsFailedRefresh);
  if (--requests == 0 && showsLoading) HideLoading();
  if (!isComplete) ShowMsg(texts.failure);
  else if (requestListComplete && requestResComplete) BindingList();
}

void PackageOpener::FollowDownloads() {
  follows = true;
  auto& downloader = Transfers();
  // This screen also reacts to downloads that another screen has started, if it has a card for them.
  const auto concerns = [this](const std::string& module, int itemId) {
    return module == Packages().ModuleName && (CardOf(itemId) || begun.contains(itemId));
  };
  downloader.CompleteCallback = [this, concerns](std::string module, int itemId) {
    if (concerns(module, itemId)) DownloadComplete(itemId);
  };
  downloader.ErrorCallback = [this, concerns](std::string module, int itemId, std::string) {
    if (concerns(module, itemId)) DownloadError(itemId);
  };
  downloader.SlowCallback = [this](std::string module, int itemId) {
    if (module != Packages().ModuleName) return;
    if (auto* card = CardOf(itemId)) card->SetSlow();
    else if (showsProgress) ShowBox(fmt::format("，{}", SlowNetwork));
  };
  downloader.ProgressCallback = [this](std::string module, int itemId, float share, int64_t done,
                                       int64_t all) {
    if (module == Packages().ModuleName && CardOf(itemId)) CardOf(itemId)->SetProgress(share, done, all);
  };
}

void PackageOpener::BeginLevel(int itemId) {
  if (isLeaving || !clickList.insert(itemId).second) return;
  const Package resInfo = RecordOf(itemId);
  if (!resInfo) {
    AskForList();
  } else if (resInfo->DownloadStatus == DownloadStatus::WaitVerify) {
    return VerifyFile(resInfo);
  } else if (resInfo->IsComplete()) {
    return PlayGame(itemId, resInfo);
  } else if (resInfo->DownloadStatus == DownloadStatus::Downloading) {
    StopDownload(resInfo);
  } else if (resInfo->UpdateLevel && !DownloadHelper::CheckPermissions({}, {}, true)) {
    return PlayGame(itemId, resInfo);  // if the update must not be downloaded now, the old version opens
  } else {
    const auto asked = [self = Ref(this), resInfo](bool passed) {
      if (passed && self) self->DownloadRes(resInfo);
    };
    if (DownloadHelper::CheckPermissions(asked)) DownloadRes(resInfo);
  }
  clickList.erase(itemId);
}

void PackageOpener::AskForList() {
  const auto fetchAgain = [self = Ref(this)] {
    if (self) self->RequestResList(true);
  };
  GameManager::Instance().ShowConfirmBox("未获取到资源信息", fetchAgain, {}, TextAnchor::MiddleCenter,
                                         "重新获取", "取消");
}

void PackageOpener::DownloadRes(const Package& resInfo) {
  if (follows) ++downloadNum;
  begun.insert(resInfo->LevelId);
  resInfo->SavePath = Packages().GetDownloadSavePath(resInfo->LevelFile);
  Packages().CreateResPath(resInfo->LevelId);
  if (auto* card = CardOf(resInfo->LevelId)) card->SetDownloading();
  SetStatusText(resInfo->LevelId, "正在下载");
  // The progress panel must open before the download starts, because a download that fails immediately closes
  // the panel again.
  if (showsProgress) {
    ShowBox("...");
    cancels = Bus::Listen(MsgConst::StopLevelQueue, [this, resInfo] {
      if (resInfo->DownloadStatus == DownloadStatus::Downloading) StopDownload(resInfo);
    });
  }
  Transfers().Add(resInfo);
  Transfers().StartDownload();
}

void PackageOpener::StopDownload(const Package& resInfo) {
  Transfers().Stop(resInfo);
  CountDown(false);
  Packages().SaveConfig();
  if (auto* card = CardOf(resInfo->LevelId)) card->SetDownloadPause();
  DownloadEnded();
}

void PackageOpener::DownloadEnded() const {
  if (showsProgress) GameManager::Instance().CloseProgress();
}

void PackageOpener::DownloadComplete(int itemId) {
  DownloadEnded();
  if (auto* card = CardOf(itemId)) card->SetDownloadComplete();
  const Package resInfo = RecordOf(itemId);
  if (resInfo && clickList.insert(itemId).second) VerifyFile(resInfo);
}

void PackageOpener::DownloadError(int itemId) {
  DownloadEnded();
  if (auto* card = CardOf(itemId)) card->SetDownloadError();
  clickList.erase(itemId);
  if (downloadNum > 0) DownloadFailed(RecordOf(itemId), "下载失败，网络异常，请重试!");
}

void PackageOpener::DownloadFailed(const Package& resInfo, const char* message) {
  const bool hasOld = resInfo && resInfo->UpdateLevel;
  CountDown(hasOld);
  if (isLeaving) return;
  if (!hasOld) {
    if (kind.tellsFailures || showsProgress) ShowMsg(message);
  } else if (downloadNum < 1 && clickList.insert(resInfo->LevelId).second) {
    PlayGame(resInfo->LevelId, resInfo);
  }
}

// Reduces the number of running downloads. A failed download still counts as running if
// `countsFailedDownloads` is true and no progress panel is shown.
void PackageOpener::CountDown(bool hasArrived) {
  if (hasArrived || showsProgress || !kind.countsFailedDownloads) downloadNum = std::max(downloadNum - 1, 0);
}

void PackageOpener::VerifyFile(const Package& resInfo) {
  SetStatusText(resInfo->LevelId, "正在文件校验");
  if (auto* card = CardOf(resInfo->LevelId)) card->SetLoading();
  const auto check = [zip = Packages().GetDownloadSavePath(resInfo->LevelFile)] {
    if (FileUtil::CheckZipMd5(zip)) return true;
    if (auto gone = Delete(zip); !gone) LogWarning("{}", gone.error().detail);
    return false;
  };
  Work(check, [self = Ref(this), resInfo](bool isRight) {
    if (self) self->OnVerified(resInfo, isRight);
  });
}

void PackageOpener::OnVerified(const Package& resInfo, bool isRight) {
  const int itemId = resInfo->LevelId;
  resInfo->DownloadStatus = isRight ? DownloadStatus::DownloadComplete : DownloadStatus::WaitDownload;
  if (isRight) resInfo->LocalVersion = resInfo->Version;
  else SetStatusText(itemId, "文件校验失败");
  if (auto* card = CardOf(itemId)) {
    if (isRight) card->UpdateBtnStatus(resInfo.get());
    else card->SetDownloadError();
  }
  Packages().SaveConfig();
  clickList.erase(itemId);
  if (!isRight) return DownloadFailed(resInfo, "下载失败，文件不完整，请重试!");
  CountDown(true);
  if (downloadNum < 1) BeginLevel(itemId);
}

void PackageOpener::PlayGame(int itemId, const Package& resInfo) {
  if (std::exchange(playingGame, true)) {
    clickList.erase(itemId);
    return;
  }
  SetStatusText(itemId, "正在文件初始化");
  LoadingCtrl::getInstance().RemoveScene();
  levelQueue = std::make_shared<LevelQueue>();
  levelQueue->LevelId = itemId;
  levelQueue->OnQueueComplete.Add([self = Ref(this), itemId] {
    if (self) self->OnQueueComplete(itemId);
  });
  levelQueue->OnQueueQuit.Add([self = Ref(this), itemId](std::string message) {
    if (self) self->OnQueueQuit(itemId, message);
  });
  const PackageSteps steps{*levelQueue, Packages(), resInfo};
  const std::string folder = Packages().GetItemPath(itemId);
  steps.UnpackInto(folder, {});
  if (kind.mainFile) steps.LookFor(folder + kind.mainFile, kind.mainFileName);
  levelQueue->Start();
}

void PackageOpener::OnQueueComplete(int itemId) {
  playingGame = false;
  if (std::exchange(isLeaving, true)) return;
  if (kind.entering) SetStatusText(itemId, kind.entering);
  Open(itemId);
}

void PackageOpener::OnQueueQuit(int itemId, const std::string& message) {
  playingGame = false;
  ShowPackageFailure(message);
  clickList.erase(itemId);
  if (auto* card = CardOf(itemId)) card->UpdateBtnStatus(RecordOf(itemId).get());
}

void PackageOpener::SetStatusText(int itemId, const char* text) {
  if (auto* card = CardOf(itemId)) card->SetStatusText(text);
}

}  // namespace sprout
