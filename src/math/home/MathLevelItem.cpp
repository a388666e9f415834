/*
 * Draws a level's card and takes a tap from the permission check through the download to the
 * opening of the level. `InitInfo` sets title and picture, and `UpdateBtnStatus` derives stars,
 * lock and download sign from the progress and package services, so it can be called again
 * whenever these change. `BeginLevel` builds a queue of steps and hands it to `Fetch` of the base
 * class `FetchingCard`, which works with the card through the overridden methods such as
 * `ShowReady`, `ShowFailed` and `Open`. `LevelId` and the other public fields must be set before
 * `InitInfo` and `UpdateBtnStatus`, which read them.
 */
#include "math/home/MathLevelItem.h"

#include "accounts/centre/CommonMergeManager.h"
#include "lessons/LevelSceneHelper.h"
#include "math/home/MathLevelRules.h"
#include "math/packages/MathLevelResService.h"
#include "math/progress/MathStudyProgressService.h"
#include "navigation/loading/LoadingCtrl.h"
#include "platform/AppConst.h"
#include "platform/PreferenceKeys.h"
#include "progress/play_time/PlayTimeLimit.h"
#include "progress/stats/StatsService.h"
#include "resources/loading/AsyncImageBehaviour.h"
#include "ui/AudioHelper.h"
#include "ui/Say.h"

namespace sprout {
namespace {

MathLevelResService& Packages() { return MathLevelResService::getInstance(); }

}  // namespace

DESCRIBE(MathLevelItem, Field(textTitle), Field(textIndex), Field(imgThumb), Field(bottomFrame),
         Field(imgBottomFrame), Field(imgStatus), Field(levelProgress), Field(imgProgress),
         Field(textProgress), Field(levelLoading), Field(textLoading), Field(curStudying), Field(veil),
         Field(sStudingBg), Field(sStudingStatus), Field(spriteDownload), Field(spriteLock), Field(Star1),
         Field(Star2), Field(Star3), Field(LevelId), Field(IsClassify), Method(ClickItem));

void MathLevelItem::Awake() {
  // Only cards outside the dialog listen. The dialog's cards are the senders: `BeginLevel` sends
  // the message when their queue has completed.
  if (!IsClassify)
    updates = Bus::Listen(Msg_UpdateStatus, [this](int levelId) { UpdateStatusForClassify(levelId); });
}

void MathLevelItem::Update() {
  // Scaled by the frame time, so the sign turns by 200 degrees a second at any frame rate, a full
  // turn in 1.8 seconds.
  if (levelLoading->IsActive())
    levelLoading->SetLocalRotation(levelLoading->LocalRotation() - 200 * Time::Delta());
}

// ---- What the level's card shows ----

void MathLevelItem::InitInfo(int itemIndex, MathLevelListInfo info) {
  levelInfo = std::move(info);
  textIndex->text = std::to_string(itemIndex + 1);
  // Any status but "prod" gives the placeholder, and the level's own name and picture stay hidden.
  // Whether such a level opens is decided separately in `CheckPermissions`, which looks for
  // "test".
  if (levelInfo.scene_status != "prod") {
    imgThumb->picture = Load<Picture>("MathSprites/Level/level_developing");
    textTitle->text = "开发中...";
    return;
  }
  textTitle->text = levelInfo.name;
  // In the dialog with levels by subject, a card's index isn't the level's number.
  const int number = IsClassify ? LevelId : itemIndex + 1;
  // Bundled pictures are looked up by number, so a number outside this range leaves the card's
  // picture as it was.
  if (number >= 1 && number <= MathAppConst::MaxLevelCount)
    imgThumb->picture = Load<Picture>(fmt::format("MathSprites/math_level/{}", number));
  if (!levelInfo.image.empty()) AsyncImageBehaviour::Instance()->SetImage(levelInfo.image, imgThumb);
}

void MathLevelItem::UpdateBtnStatus() {
  // The frame of the current level and the stars are only ever switched on here. A card can't be
  // reused for another level without resetting them.
  if (StudyLevel == LevelId) {
    object->Get<Image>()->picture = sStudingBg;
    imgBottomFrame->picture = sStudingStatus;
    curStudying->SetActive(true);
  }
  const StudyProgressInfo* result = MathStudyProgressService::getInstance().GetProgress(LevelId);
  int stars = result ? result->Star : 0;
  // With 2 stars, the counter is 2, 1 and 0 at the three checks, so Star1 and Star2 light up and
  // Star3 stays as it is.
  for (auto& star : {Star1, Star2, Star3})
    if (stars-- > 0) star->SetActive(true);

  const auto game = Packages().GetResInfo(LevelId, LevelResType::Game);
  const auto film = Packages().GetResInfo(LevelId, LevelResType::Video);
  // With `StudyLevel` 5, level 5 is open and level 6 is locked. While the package list has no
  // entry for the level, the card isn't locked but isn't ready either, so it shows the download
  // sign.
  const bool isLocked = game && !FreeStudy && LevelId > StudyLevel;
  // A level without a film needs only its game package; if a film is listed, it must be complete,
  // too.
  const bool isReady = game && !isLocked && game->IsComplete() && (!film || film->IsComplete());
  bottomFrame->SetActive(!isReady);
  veil->SetActive(isLocked);
  imgStatus->picture = isLocked ? spriteLock : spriteDownload;
}

void MathLevelItem::UpdateStatusForClassify(int levelId) {
  if (levelId == LevelId) UpdateBtnStatus();
}

void MathLevelItem::SetDownloading(std::string text) {
  // Hiding everything first keeps the progress bar and the turning sign from showing together.
  HideProgress();
  textProgress->text = std::move(text);
  levelProgress->SetActive(true);
}

void MathLevelItem::SetLoading(std::string text) {
  HideProgress();
  textLoading->text = std::move(text);
  levelLoading->SetActive(true);
  textLoading->object->SetActive(true);
}

void MathLevelItem::HideProgress() {
  levelProgress->SetActive(false);
  levelLoading->SetActive(false);
  textLoading->object->SetActive(false);
}

void MathLevelItem::ShowReady() {
  HideProgress();
  bottomFrame->SetActive(false);
}

void MathLevelItem::ShowFailed() {
  HideProgress();
  // Brings back the frame at the bottom with the sign that fits the packages as they are now.
  UpdateBtnStatus();
}

// ---- Opening the level ----

void MathLevelItem::ClickItem() {
  // Set before any check, so even a refused tap keeps the home screen from showing its tutorial
  // again.
  MathUserDefaultKey::IsShowGuide.Set(1);
  if (!isClicking && !LoadingCtrl::getInstance().IsLoading) BeginLevel();
}

bool MathLevelItem::CheckPermissions(int levelId) {
  const auto& progress = MathStudyProgressService::getInstance();
  const auto& today = MathStudyTimeService::getInstance();
  // Works with the progress at the moment of the tap, not with the card's `StudyLevel` or its
  // drawn lock, which may be older.
  const auto refusal = RefusalOf({.levelId = levelId,
                                  .studyingLevel = progress.StudyingLevel(),
                                  .isBeingMade = levelInfo.scene_status == "test",
                                  .isCompleted = progress.CompleteGame(levelId),
                                  .isFreeOrder = MathUserDefaultKey::FreeModeIndex.Get(1) != 0,
                                  .levelLimit = MathUserDefaultKey::LevelLimit.Get(),
                                  .hasDoneOne = today.IsCompleteOnce(),
                                  .hasDoneTwo = today.IsCompleteTwo()});
  if (!refusal) return true;
  ShowMsg(std::string(refusal->message));
  if (!refusal->voice.empty()) AudioHelper::PlayAudio(audioDub, refusal->voice);
  return false;
}

void MathLevelItem::BeginLevel() {
  if (!CheckPermissions(LevelId)) return;
  MathLevelBGDownload::getInstance().StopDownload();
  const auto game = Packages().GetResInfo(LevelId, LevelResType::Game);
  if (!game) {
    // Without package information there is nothing to download. The list is requested again, so
    // that a later tap can succeed.
    Packages().RequestResList2();
    return ShowMsg("未获取到场景资源信息");
  }
  auto queue = std::make_shared<BatchDownloadQueue>();
  // The queue can outlive the card, for example when the dialog is closed during a download. Its
  // callbacks therefore hold a `Ref` and check it.
  queue->OnUpdateStatus.Add([self = Ref(this)](int, QueueItemType type, BatchItemStatus status) {
    if (self) self->OnUpdateStatus(type, status);
  });
  auto showProgress = [self = Ref(this)](DownloadStep& step) {
    step.ActionProgress = [self](std::string, int, std::string identify, float share, int64_t done,
                                 int64_t total) {
      if (self) self->Progress(identify, share, done, total);
    };
  };
  for (auto& step : StepsFor(Packages().PackagesOf(LevelId), showProgress, StepFamily::English))
    queue->AddItem(step);
  // Behind the package steps, the queue gets one step each for the asset bundle `scene_1` and the
  // DLL, both tied to the game entry. Their callback saves the package list.
  for (auto& [file, name] : {std::pair(Packages().GetAssetBundleFilePath(LevelId, "scene_1"), "关卡资源"),
                             std::pair(Packages().GetDllFilePath(LevelId), "程序集")}) {
    auto check = std::make_shared<CardFileStep>(game, false, file, name);
    check->ActionSaveConfig = [] { Packages().SaveConfig(); };
    queue->AddItem(check);
  }
  // In the dialog with levels by subject: when the download ends, the level's card on the home screen is
  // updated, too, even if the dialog was closed meanwhile.
  if (IsClassify) queue->OnQueueComplete.Add([level = LevelId](int) { Bus::Send(Msg_UpdateStatus, level); });
  Fetch(this, queue);
}

void MathLevelItem::OnUpdateStatus(QueueItemType itemType, BatchItemStatus itemStatus) {
  // Ignores messages that arrive after the whole download has ended. They come from steps that had nothing to
  // do: such a step reports its end before its start.
  if (itemStatus != BatchItemStatus::Begin || !IsFetching()) return;
  if (itemType == QueueItemType::UnZip) SetLoading("资源解压中...");
  else if (itemType == QueueItemType::Download) SetDownloading({});
}

void MathLevelItem::Progress(std::string_view identify, float progress, int64_t downloadLength,
                             int64_t totalLength) {
  const char* prefix = identify == "Game" ? "练习下载：" : identify == "Video" ? "教学下载：" : "已下载：";
  imgProgress->SetFill(progress);
  // Counts a megabyte as 1,000,000 bytes: 5,300,000 of 20,000,000 bytes appear as "5.3/20.0MB".
  textProgress->text =
      fmt::format("{}{:.1f}/{:.1f}MB", prefix, double(downloadLength) / 1e6, double(totalLength) / 1e6);
}

// The count is kept in the package service, so all cards share it.
int MathLevelItem::CountDownloads(int change) { return Packages().SetDownloadCount(change); }

void MathLevelItem::Open() {
  const MathLevelListInfo* listed = MathLevelListInfoService::getInstance().GetInfo(LevelId);
  // `LevelId` is also what the home screen's row of cards reads in its `Awake` to put this level
  // in the middle.
  LevelSceneHelper::LevelId = LevelId;
  // Prefers the name in the present list; the copy made in `InitInfo` serves if the level is no
  // longer listed.
  LevelSceneHelper::LoadFirstScene(listed ? listed->name : levelInfo.name);
  StatsService::getInstance().ModuleClick(StatsService::Game, LevelId);
  CommonMergeManager::CenterAppStartMath();
}

}  // namespace sprout
