#include "pinyin/training/TrainDownloadBehaviour.h"

#include "engine/core/Type.h"
#include "engine/core/World.h"
#include "engine/device/HostDevice.h"
#include "pinyin/downloads/PinyinBackground.h"
#include "pinyin/downloads/PinyinSteps.h"
#include "pinyin/lessons/FileExistQueueItemPinYin.h"
#include "pinyin/lessons/LevelDalSpell.h"
#include "pinyin/lessons/LevelResListServiceSpell.h"
#include "pinyin/training/TrainHttpDownload.h"
#include "pinyin/training/TrainLevelManager.h"
#include "pinyin/ui/GameManagerSpell.h"
#include "resources/lists/CacheTimes.h"

namespace sprout {

DESCRIBE(TrainDownloadBehaviour);

namespace {

// Downloads the package of a training level. Works like the download for a lesson, but shows the training's
// title on the progress panel.
class TrainDownloadQueueItem : public DownloadQueueItemSpell {
 public:
  using DownloadQueueItemSpell::DownloadQueueItemSpell;

 private:
  void AskPermission() override {
    const std::string& url = resInfo->LevelFile;
    const bool isOnline = HostDevice::Get().Network() != Reachability::None;
    if (isOnline && !url.starts_with("http://") && !url.starts_with("https://")) {
      LogInfo("URL地址无效");
      return GiveUp("下载失败，URL无效");
    }
    DownloadQueueItemSpell::AskPermission();
  }
  void ShowPanel() override {
    AskToWait();
    Show(Stage(), false);
    GameManagerSpell::Provide().UpdateProgress(0);
  }
  void ShowCheck() override { Show("正在文件完整性校验...", true); }
  std::string DamagedText() const override {
    return fmt::format("文件完整性校验失败，请重试！Train_{}", resInfo->LevelId);
  }
  std::string StartFailedText(const Error& error) const override {
    return IsInUse(error) ? "下载失败，临时文件被占用，请重新下载！"
                          : "下载文件失败，请重试!" + error.message;
  }
  std::string FailedText(const std::string& message, const WebReply& refusal) const override {
    return TrainHttpDownload::FailedText(message, refusal);
  }

  void Show(const std::string& stage, bool isLoading) const {
    GameManagerSpell& ui = GameManagerSpell::Provide();
    ui.ShowProgress(TrainLevelManager::GetTrainLevelName(resInfo->LevelId), resInfo->GetItemName() + stage,
                    isLoading);
    // Shows the cancel button a moment later, because the progress panel may hide the button when it first
    // opens.
    ui.WaitAction(0.01f, [&ui] {
      if (TrainConstants::IS_TRAIN_DOWNLOAD) ui.object->FindBelow("ButtonDownloadCancel")->SetActive(true);
    });
  }
};

}  // namespace

void TrainDownloadBehaviour::Start() {
  progressCancelBtn = GameManagerSpell::Provide().object->FindBelow("ButtonDownloadCancel");
  cancelBtnActive = progressCancelBtn && progressCancelBtn->IsActiveItself();
}

void TrainDownloadBehaviour::OnDestroy() {
  // Background downloads aren't resumed here, because the application may be closing.
  hasPausedBackground = false;
  if (levelQueue && TrainConstants::IS_TRAIN_DOWNLOAD) levelQueue->Stop();
  EndDownload();
}

void TrainDownloadBehaviour::BeginTrain(int levelId) {
  // A download is already running; the child has tapped twice before the progress panel appeared.
  if (TrainConstants::IS_TRAIN_DOWNLOAD) return;
  TrainLevelManager::LEVELID = levelId;
  auto package = LevelResListServiceSpell::getInstance().GetResInfo(levelId, LevelResTypeSpell::Train);
  if (!package && isRequestResInfo) return GameManagerSpell::Provide().ShowMsg("未获取到场景资源信息");
  if (!package) return ReRequestResInfo();

  TrainConstants::IS_TRAIN_DOWNLOAD = true;
  if (progressCancelBtn) progressCancelBtn->SetActive(true);
  levelQueue = std::make_shared<LevelQueuePinYin>();
  levelQueue->OnQueueComplete.Add([self = Ref(this)] {
    if (self) self->OnQueueComplete();
  });
  levelQueue->OnQueueQuit.Add([self = Ref(this)](std::string message) {
    if (self) self->OnQueueQuit(message);
  });
  if (!package->IsComplete()) {
    PauseBackground();
    levelQueue->AddItem(std::make_shared<TrainDownloadQueueItem>(package, false));
  }
  levelQueue->AddItem(std::make_shared<UnZipResQueueItemPinYin>(package, false));
  levelQueue->AddItem(
      std::make_shared<FileExistQueueItemPinYin>(package, false, TrainConstants::LEVEL_FIRST_SCENE_NAME));
  levelQueue->Start();
}

// Stops the background downloads. One of them may be fetching the package of this training level, and would
// be cancelled together with the training's own download.
void TrainDownloadBehaviour::PauseBackground() {
  auto& background = DownloadLevelServiceSpell::getInstance();
  hasPausedBackground = background.IsDownloading;
  background.StopDownload();
}

// Reloads the list of packages from the server. If that fails, the child can tap the level again.
void TrainDownloadBehaviour::ReRequestResInfo() {
  GameManagerSpell::Provide().ShowLoading("正在获取资源信息");
  const auto end = [self = Ref(this)](Result<void> refreshed) {
    if (auto* ui = GameManagerSpell::Instance()) ui->HideLoading();
    if (!self) return;
    if (!refreshed) {
      const std::string& why = refreshed.error().message;
      return GameManagerSpell::Provide().ShowMsg(why.empty() ? "获取资源信息失败，请检查网络！" : why);
    }
    self->isRequestResInfo = true;
    self->BeginTrain(TrainLevelManager::LEVELID);
  };
  Refresh<LevelResListServiceSpell>(end, Refetch::Always);
}

void TrainDownloadBehaviour::OnQueueComplete() {
  TrainLevelManager::getInstance().LoadTransitionScene(TrainConstants::LEVEL_FIRST_SCENE_NAME);
  EndDownload();
}

void TrainDownloadBehaviour::OnQueueQuit(const std::string& message) {
  LogInfo("OnQueueQuit----->{}", message);
  if (!message.empty()) GameManagerSpell::Provide().ShowMsg(message, {}, TextAnchor::MiddleLeft);
  EndDownload();
}

void TrainDownloadBehaviour::EndDownload() {
  TrainConstants::IS_TRAIN_DOWNLOAD = false;
  if (progressCancelBtn) progressCancelBtn->SetActive(cancelBtnActive);
  if (std::exchange(hasPausedBackground, false)) DownloadLevelServiceSpell::getInstance().StartDownload();
}

}  // namespace sprout
