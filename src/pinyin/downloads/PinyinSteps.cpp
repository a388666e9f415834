/*
 * Downloads and unpacks pinyin packages as steps of a queue. AddPackages puts the downloads first
 * and the unpacking after them. A download step checks the network, may ask the user, and lets
 * DownlaodFileSpell do the transfer. Both kinds of step work on the package's shared record,
 * derive the zip's path with PinyinFilePath and save through LevelResListServiceSpell.
 */
#include "pinyin/downloads/PinyinSteps.h"

#include "engine/core/Clock.h"
#include "engine/device/HostDevice.h"
#include "pinyin/downloads/DownlaodFileSpell.h"
#include "pinyin/lessons/LevelListService.h"
#include "pinyin/lessons/LevelResListServiceSpell.h"
#include "pinyin/training/TrainLevelManager.h"
#include "pinyin/ui/GameManagerSpell.h"
#include "platform/ApplicationUtil.h"
#include "platform/MsgConst.h"
#include "platform/PreferenceKeys.h"
#include "platform/TextFormats.h"
#include "ui/AudioHelper.h"

namespace sprout {

#define PINYIN_STATE                                                                                   \
  Inherited(LocalVersion), Inherited(DownloadStatus), Inherited(DownloadErrNum), Inherited(IsUnZiped), \
      Inherited(UpdateLevel), Inherited(IsNoBgDownload)
DESCRIBE(LocalLevelResInfo, Inherited(ResId), Inherited(Version), Inherited(LevelId), Inherited(ResType),
         Inherited(LevelFile), PINYIN_STATE);

namespace {

std::string LessonTitle(int levelId) {
  const std::string name =
      LevelListService::getInstance().GetInfo(levelId).value_or(LevelInfoPinYin{}).LevelName;
  return fmt::format("第{}节 {}", ApplicationUtilSpell::GetChineseNum(levelId), name);
}

void SavePackages() { LevelResListServiceSpell::getInstance().SaveConfig(); }

void ShowProgress(const std::string& title, const std::string& message, bool isLoading) {
  if (GameManagerSpell* ui = GameManagerSpell::Instance()) ui->ShowProgress(title, message, isLoading);
}

constexpr DownloadKind Pinyin{
    .name = "DownloadQueueItemSpell", .damaged = "文件完整性校验失败，", .pause = 3, .clearsLevel = false};

}  // namespace

std::string ResourcesHelper::GetResName(LevelResTypeSpell resType) {
  const auto* row = std::ranges::find(PinyinModules, resType, &LevelModuleRow<LevelResTypeSpell>::type);
  return row == std::end(PinyinModules) ? "资源" : row->name;
}

// The file name is what follows the last slash or backslash: `a/b/level3.zip` gives `level3.zip`.
// Without a slash, npos + 1 wraps to 0 and the whole address becomes the name. It is appended
// directly, so GetLevelResPath has to end with a separator.
std::string PinyinFilePath(const LocalLevelResInfo& package) {
  const std::string& url = package.LevelFile;
  if (url.empty()) return {};
  return LevelResListServiceSpell::GetLevelResPath(package.ResType) + url.substr(url.find_last_of("/\\") + 1);
}

DownloadQueueItemSpell::DownloadQueueItemSpell(std::shared_ptr<LocalLevelResInfo> res, bool canSkin)
    : DownloadStep(Pinyin, std::move(res), canSkin, MsgConstSpell::ReloadDownload) {}

void DownloadQueueItemSpell::AskPermission() {
  const Reachability network = HostDevice::Get().Network();
  if (network == Reachability::None) return GiveUp("无法下载资源，请检查网络是否正常！");
  const int today = Clock::DayOfYear();
  GameManagerSpell* ui = GameManagerSpell::Instance();
  // Asks if the setting is 1, which is also its default, the network is mobile, and nobody has
  // agreed yet today. Without a GameManagerSpell nobody can be asked, and the transfer starts at
  // once.
  const bool asks = AppConstSpell::UserDefault_Setting4GAlert.Get(1) == 1 &&
                    network == Reachability::Mobile && ApplicationUtilSpell::AlreadyRemind4GDay != today;
  if (!asks || !ui) return Transfer();
  auto self = Keep(this);
  // Cancels the download if the parent doesn't allow mobile data. If the queue of downloads was stopped while
  // the message box was open, nothing is left to cancel.
  auto leave = [self] {
    if (!self->IsStopped()) self->Refuse({});
  };
  // The day is stored just after consent, so a refusal leads to the same question at the next
  // download. It is stored even if the queue has stopped meanwhile.
  auto passed = [self, today] {
    ApplicationUtilSpell::AlreadyRemind4GDay = today;
    if (!self->IsStopped()) self->Transfer();
  };
  // Two consents are needed: a yes in the box opens the parental gate, and passing the gate calls
  // `passed`. A no in either place calls `leave`.
  ui->ShowConfirmBox(
      "当前的网络不是Wi-Fi网络，继续可能会产生流量资费，是否确定要继续",
      [passed, leave] { GameManagerSpell::Instance()->ShowParentalgate(passed, leave); }, leave,
      TextAnchor::MiddleLeft);
}

Result<DownloadHandler*> DownloadQueueItemSpell::StartTransfer() {
  return DownlaodFileSpell::_Instance().StartDownload(resInfo->LevelFile, SavePath(), resInfo->LevelId);
}
DownlaodFile& DownloadQueueItemSpell::Service() const { return DownlaodFileSpell::_Instance(); }

void DownloadQueueItemSpell::ShowPanel() {
  // `sprout::` is required, because inside this class the plain name finds the member
  // ShowProgress, which takes other arguments.
  sprout::ShowProgress(LessonTitle(resInfo->LevelId), resInfo->GetItemName() + Stage(), false);
  if (Package().ResType == LevelResTypeSpell::Video) AskToWait();
}
void DownloadQueueItemSpell::AskToWait() const {
  if (HasRestarted()) return;  // after a restart, DownloadStep itself asks the child to wait
  Object* effects = FindObject("effectAudio");
  if (effects)
    AudioHelper::AskToWait(effects->Get<AudioSource>(), "download/download_wait",
                           GameManagerSpell::Provide().object->Child("PanelProgress"));
}
void DownloadQueueItemSpell::ShowProgress(float share, int64_t, int64_t) {
  if (GameManagerSpell* ui = GameManagerSpell::Instance()) ui->UpdateProgress(share);
}
void DownloadQueueItemSpell::ShowCheck() {
  sprout::ShowProgress(LessonTitle(resInfo->LevelId), resInfo->GetItemName() + "正在文件完整性校验...", true);
}
void DownloadQueueItemSpell::Save() { SavePackages(); }
// Cuts five letters off the folder's name: `LevelGame` and lesson 3 would give `Game_3`. substr
// throws if the name is shorter than that.
std::string DownloadQueueItemSpell::DamagedText() const {
  const std::string folder = LocalLevelResInfo::FolderOf(Package().ResType);
  return fmt::format("文件完整性校验失败，{}_{}", folder.substr(std::strlen("Level")), resInfo->LevelId);
}

static std::string Folder(const LocalLevelResInfo& package) {
  return LevelResListServiceSpell::GetLevelResPath(package.ResType) + package.LevelIdentify();
}
// `res` is copied and not moved, because the other arguments read `*res` and the order of their
// evaluation isn't fixed.
UnZipResQueueItemPinYin::UnZipResQueueItemPinYin(std::shared_ptr<LocalLevelResInfo> res, bool canSkin)
    : UnzipStep(res, canSkin, PinyinFilePath(*res), Folder(*res)) {}

void UnZipResQueueItemPinYin::ShowPanel() {
  if (IsBackground) return;
  auto& package = static_cast<const LocalLevelResInfo&>(*resInfo);
  const bool isTraining = package.ResType == LevelResTypeSpell::Train;
  ShowProgress(
      isTraining ? TrainLevelManager::GetTrainLevelName(package.LevelId) : LessonTitle(package.LevelId),
      package.GetItemName() + "正在解压中...", true);
}
void UnZipResQueueItemPinYin::Save() { SavePackages(); }

LevelQueuePinYin::LevelQueuePinYin() : LevelQueue(MsgConstSpell::StopLevelQueue) {}
bool LevelQueuePinYin::AddPackages(std::initializer_list<std::shared_ptr<LocalLevelResInfo>> packages,
                                   bool mayLastFail) {
  // Compares addresses, so both loops must take the elements by reference; a copy would never
  // match the last one. For {video, game} without `mayLastFail`, the video's steps get true and
  // the game's steps false.
  const auto mayFail = [&](auto& package) { return mayLastFail || &package != packages.end() - 1; };
  bool fetches = false;
  for (auto& package : packages) {
    if (!package || package->IsComplete()) continue;
    AddItem(std::make_shared<DownloadQueueItemSpell>(package, mayFail(package)));
    fetches = true;
  }
  // Complete packages are unpacked too. If just the video is complete, the queue gets: download
  // game, unpack video, unpack game. If both are complete, two steps are added and the result is
  // still false.
  for (auto& package : packages)
    if (package) AddItem(std::make_shared<UnZipResQueueItemPinYin>(package, mayFail(package)));
  return fetches;
}
void LevelQueuePinYin::OnEnd() {
  if (GameManagerSpell* ui = GameManagerSpell::Instance()) ui->CloseProgress();
}

}  // namespace sprout
