// From the tap on a stroke to its examples: its package is fetched, checked and unpacked. Meanwhile the
// strokes take no tap; every end gives them back.
#include "literacy_games/radicals/RadicalBehaviour.h"
#include "navigation/loading/LoadingCtrl.h"
#include "navigation/packages/PackageFailure.h"
#include "platform/AppConst.h"
#include "resources/download/DownloadHelper.h"
#include "resources/download/Downloader.h"
#include "ui/AudioHelper.h"
#include "ui/GameManager.h"

namespace sprout {
namespace {

ExamplePackageService& Packages() { return ExamplePackageService::getInstance(); }

std::vector<std::string> getimages(int itemId) {
  for (const Exampleinfo& row : ExampleService::getInstance().GetList() | std::views::reverse)
    if (NumberIn(row.category_id) == itemId) return row.images1;
  return {};
}

int RankOf(int itemId) {
  for (const Strokesinfo& row : StrokesService::getInstance().GetList())
    if (NumberIn(row.category_id) == itemId) return NumberIn(row.rank);
  return 1;
}

}  // namespace

RadicalItem* RadicalBehaviour::CellOf(int itemId) const {
  auto found = dicExamItem2.find(itemId);
  return found == dicExamItem2.end() ? nullptr : found->second.get();
}

Action RadicalBehaviour::AcceptTaps() {
  return [self = Ref(this)] {
    if (self) self->isWorking = true;
  };
}

void RadicalBehaviour::BindDownloader() {
  auto& downloader = Downloader::getInstance();
  downloader.ProgressCallback = [this](std::string module, int itemId, float share, int64_t done,
                                       int64_t total) {
    if (module == Packages().ModuleName && CellOf(itemId)) CellOf(itemId)->SetProgress(share, done, total);
  };
  downloader.CompleteCallback = [this](std::string module, int itemId) {
    if (module == Packages().ModuleName) DownloadComplete(itemId);
  };
  downloader.ErrorCallback = [this](std::string module, int itemId, std::string) {
    if (module == Packages().ModuleName) DownloadError(itemId);
  };
}

void RadicalBehaviour::ActionClickItemtype2(int itemId, int rank) {
  if (!std::exchange(isWorking, false)) return;
  AppConst::ChineseitemId = itemId;
  AppConst::Chineserank = rank;
  BeginLevel(itemId);
}

void RadicalBehaviour::BeginLevel(int examId) {
  const Ref self(this);
  auto resInfo = Packages().GetResInfo(examId);
  if (!resInfo) {
    isWorking = true;  // the box covers the grid
    auto refresh = [self] {
      if (!self) return;
      RadicalListSet::GetExamplePackageList([self](ApiModelListInfo<ExamplePackageinfo> list) {
        if (list) Packages().UpdateList(list.Data);
        if (self) self->ShowStrokes();
      });
    };
    return GameManager::Instance().ShowConfirmBox(
        "未获取到资源信息", refresh, [] { LogInfo("====取消===="); }, TextAnchor::MiddleCenter, "重新获取",
        "取消");
  }
  switch (resInfo->DownloadStatus) {
    case DownloadStatus::Downloading:
      Downloader::getInstance().Stop(resInfo);
      if (auto* cell = CellOf(examId)) cell->SetDownloadPause();
      isWorking = true;
      return;
    case DownloadStatus::WaitVerify:
      return VerifyFile(resInfo);
    case DownloadStatus::DownloadComplete:
      LogInfo("正在文件初始化");
      return PlayGame(resInfo);
    default:
      isWorking = true;  // a refusal tells nobody, and the parental gate covers the grid
      auto afterGate = [self, resInfo](bool passed) {
        if (self && passed) self->DownloadRes(resInfo);
      };
      if (DownloadHelper::CheckPermissions(afterGate)) DownloadRes(resInfo);
  }
}

void RadicalBehaviour::DownloadRes(const std::shared_ptr<ExamplePackageinfo>& resInfo) {
  isWorking = false;
  ++downloadNum;
  resInfo->SavePath = Packages().GetDownloadSavePath(resInfo->LevelFile);
  Packages().CreateResPath(resInfo->LevelId);
  LogInfo("正在下载");
  if (auto* cell = CellOf(resInfo->LevelId)) cell->SetDownloading();  // first: the start may fail at once
  Downloader::getInstance().Add(resInfo);
  Downloader::getInstance().StartDownload();
}

void RadicalBehaviour::DownloadComplete(int itemId) {
  auto* cell = CellOf(itemId);
  if (!cell) return DownloadError(itemId);  // it is checked at its next tap
  cell->SetDownloadComplete();
  VerifyFile(Packages().GetResInfo(itemId));
}

void RadicalBehaviour::DownloadError(int itemId) {
  if (auto* cell = CellOf(itemId)) cell->SetDownloadError();
  downloadNum = std::max(downloadNum - 1, 0);
  isWorking = true;
}

void RadicalBehaviour::VerifyFile(const std::shared_ptr<ExamplePackageinfo>& resInfo) {
  LogInfo("正在文件效验...");
  if (auto* cell = CellOf(resInfo->LevelId)) cell->SetLoading();
  auto check = [archive = Packages().GetDownloadSavePath(resInfo->LevelFile)] {
    const bool isRight = FileUtil::CheckZipMd5(archive);
    if (!isRight) (void)Delete(archive);
    return isRight;
  };
  Work(check, [self = Ref(this), resInfo](bool isRight) {
    if (self) self->Verified(*resInfo, isRight);
  });
}

void RadicalBehaviour::Verified(ExamplePackageinfo& resInfo, bool isRight) {
  resInfo.DownloadStatus = isRight ? DownloadStatus::DownloadComplete : DownloadStatus::WaitDownload;
  if (isRight) resInfo.LocalVersion = resInfo.Version;
  Packages().SaveConfig();
  if (!isRight) {
    LogWarning("文件效验失败");
    return DownloadError(resInfo.LevelId);
  }
  if (auto* cell = CellOf(resInfo.LevelId)) cell->UpdateBtnStatus(&resInfo);
  downloadNum = std::max(downloadNum - 1, 0);
  if (downloadNum < 1) BeginLevel(resInfo.LevelId);
}

void RadicalBehaviour::PlayGame(const std::shared_ptr<ExamplePackageinfo>& resInfo) {
  const int itemId = resInfo->LevelId;
  if (!LoadingCtrl::getInstance().IsLoading) LoadingCtrl::getInstance().RemoveScene();
  auto unpack = std::make_shared<UnZipResQueueItem>(
      resInfo, false, Packages().GetDownloadSavePath(resInfo->LevelFile), Packages().GetItemPath(itemId));
  unpack->ActionSaveConfig = [] { Packages().SaveConfig(); };
  auto levelQueue = std::make_shared<LevelQueue>();
  levelQueue->LevelId = itemId;
  levelQueue->AddItem(unpack);
  levelQueue->OnQueueComplete.Add([self = Ref(this), itemId] {
    if (self) self->OnQueueComplete(itemId);
  });
  levelQueue->OnQueueQuit.Add([accept = AcceptTaps()](std::string message) {
    ShowPackageFailure(message, TextAnchor::MiddleLeft);
    accept();
  });
  levelQueue->Start();
}

void RadicalBehaviour::OnQueueComplete(int itemId) {
  isWorking = tab != Strokes;
  if (tab != Strokes) return;
  // A download of an earlier visit may end without a tap.
  AppConst::ChineseitemId = itemId;
  AppConst::Chineserank = RankOf(itemId);
  StartTask(AudioHelper::PlayDownloadAudio(audioDub, Packages().GetItemPath(itemId) + "strokes.mp3"));
  strip->settingExample(itemId, AppConst::Chineserank, getimages(itemId), AcceptTaps());
}

}  // namespace sprout
