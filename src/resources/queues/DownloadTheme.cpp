#include "resources/queues/DownloadTheme.h"

#include "engine/core/Bus.h"
#include "engine/scene/Template.h"
#include "platform/AppConst.h"
#include "platform/MsgConst.h"
#include "resources/lists/MainDal.h"
#include "ui/AudioHelper.h"
#include "ui/Say.h"

namespace sprout {

DESCRIBE(DownloadTheme, Field(downloadUI), Field(anim1), Field(anim2), Field(imgProgress), Field(textTitle),
         Field(textProgress), Method(RequestTheme), Method(ClickSkin));
DESCRIBE(DownloadThemeAlert, Field(textMsg), Field(audioDub), Method(ClickSkin), Method(ClickRetry));

void DownloadTheme::RequestTheme() {
  if (IsCurrent<ThemeResService>()) return DownloadRes();
  ShowLoading("正在获取场景资源信息");
  Refresh<ThemeResService>([self = Ref(this)](Result<void>) {
    HideLoading();
    if (self) self->DownloadRes();
  });
}

void DownloadTheme::DownloadRes() {
  LogInfo("DownloadRes");
  auto& themes = ThemeResService::getInstance();
  std::vector<std::shared_ptr<PackageStep>> steps;
  totalSize = downloadSize = 0;
  for (auto&& theme : themes.GetList()) {
    if (theme->InBundle) continue;
    const int category = theme->CategoryId;
    if (!theme->IsComplete()) steps.push_back(Download(theme));
    if (!theme->IsUnZiped || theme->UpdateLevel)
      steps.push_back(std::make_shared<BatchUnZipItem>(
          theme, false, themes.GetDownloadSavePath(theme->LevelFile), themes.GetItemPath(category)));
    const std::string bundle = fmt::format("{}{}", ThemeResService::AssetBundleName, category);
    steps.push_back(std::make_shared<BatchFileExistItem>(
        theme, false, themes.GetAssetBundleFilePath(category, bundle), "场景资源"));
  }
  if (steps.empty()) return CompleteDownloadTheme();
  if (std::ranges::any_of(steps, [](auto& step) { return step->ItemType != QueueItemType::FileExist; })) {
    downloadUI->SetActive(true);
    showProgress = true;
  }
  if (themeQueue) themeQueue->Stop();
  else MakeQueue();
  for (auto& step : steps) {
    step->ActionSaveConfig = [] { ThemeResService::getInstance().SaveConfig(); };
    themeQueue->AddItem(step);
  }
  themeQueue->Start();
}

std::shared_ptr<BatchDownloadItem> DownloadTheme::Download(const std::shared_ptr<ThemeResInfo>& theme) {
  theme->SavePath = ThemeResService::getInstance().GetDownloadSavePath(theme->LevelFile);
  LogInfo("saveFilePath={}", theme->SavePath);
  totalSize += theme->SizeByte;
  auto step = std::make_shared<BatchDownloadItem>(theme, false);
  step->ActionProgress = [self = Ref(this)](std::string, int, std::string, float share, int64_t done,
                                            int64_t total) {
    if (self) self->Progress(share, done, total);
  };
  return step;
}

void DownloadTheme::MakeQueue() {
  themeQueue = std::make_shared<BatchDownloadQueue>();
  themeQueue->OnUpdateStatus.Add([self = Ref(this)](int, QueueItemType type, BatchItemStatus status) {
    if (!self || status != BatchItemStatus::Begin) return;
    self->textTitle->text = type == QueueItemType::Download ? "下载场景资源中..."
                            : type == QueueItemType::UnZip  ? "解压场景资源中..."
                                                            : "检测场景资源中...";
  });
  themeQueue->OnQueueComplete.Add([self = Ref(this)](int) {
    if (!self) return;
    self->imgProgress->SetFill(1);
    CompleteDownloadTheme();
  });
  themeQueue->OnQueueQuit.Add([self = Ref(this)](int, std::string message) {
    LogInfo("OnQueueQuit msg={}", message);
    if (self) self->ShowAlert(std::move(message));
  });
}

void DownloadTheme::Progress(float share, int64_t downloaded, int64_t total) {
  const double done = double(downloaded + downloadSize), all = double(std::max<int64_t>(totalSize, 1));
  imgProgress->SetFill(static_cast<float>(done / all));
  textProgress->text = fmt::format("已下载：{:.1f}/{:.1f}MB", done / 1e6, double(totalSize) / 1e6);
  if (share == 1) downloadSize += total;
}

void DownloadTheme::ShowAlert(std::string message) {
  Object* canvas = FindObject("CanvasLogin");
  Object* made = sprout::Create("Prefabs/Theme/DownloadThemeAlert", canvas ? canvas : object);
  if (!made) return ActionSkin();
  made->Stretch(-10);
  auto* alert = made->Get<DownloadThemeAlert>();
  alert->actionRetry = [self = Ref(this)] {
    if (self) self->RequestTheme();
  };
  alert->actionSkin = [self = Ref(this)] {
    if (self) self->ActionSkin();
  };
  alert->SetMsg(std::move(message));
}

void DownloadTheme::ActionSkin() {
  if (themeQueue) themeQueue->Stop();
  CompleteDownloadTheme();
}
void DownloadTheme::CompleteDownloadTheme() { Bus::Send(MsgConst::DownloadThemeComplete); }

void DownloadTheme::Update() {
  // While themes are downloaded, a band of two pictures moves across the screen. `Width` is the width of one
  // picture in design pixels, `Speed` the band's speed in design pixels per second.
  constexpr float Width = 753, Speed = 150;
  if (!showProgress || !anim1 || !anim2) return;
  for (auto& [strip, other] : {std::pair(anim1, anim2), std::pair(anim2, anim1)})
    if (strip->LocalPosition().x >= Width) strip->SetLocalPosition({other->LocalPosition().x - Width, 0, 0});
  for (auto& strip : {anim1, anim2})
    strip->SetLocalPosition(strip->LocalPosition() + Vec3{Speed * Time::Delta(), 0, 0});
}

void DownloadThemeAlert::SetMsg(std::string alertMsg) {
  if (alertMsg == AppConst::NoNetworkAlertMsg) AudioHelper::PlayAudio(audioDub, "Common/network");
  textMsg->text = std::move(alertMsg);
}
void DownloadThemeAlert::Close(Action action) {
  const Ref panel = object;
  if (action) action();
  if (panel) Destroy(panel);
}

}  // namespace sprout
