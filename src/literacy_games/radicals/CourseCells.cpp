/*
 * Shows the download state of the course's packages and takes a tap on a radical's cell through
 * the download to the lesson's film. SideLevelItem lists the packages it needs, turns them into a
 * queue and hands that to Fetch; its overrides ShowReady, ShowFailed and Open supply the cell's
 * part of the outcome. The state marks are set together in ShowMarks, so a new state clears the
 * one before it. ExampleItem is separate and leads to the writing scene.
 */
#include "literacy_games/radicals/CourseCells.h"

#include "engine/scene/Scenes.h"
#include "lessons/LevelSceneHelper.h"
#include "literacy_games/radicals/RadicalSceneHelper.h"
#include "navigation/loading/LoadingCtrl.h"
#include "platform/AppConst.h"
#include "resources/lists/GenericResService.h"
#include "resources/queues/LevelBGDownload.h"
#include "resources/queues/NeededPackages.h"
#include "ui/AudioHelper.h"
#include "ui/Say.h"

namespace sprout {
namespace {

void ReRequestResInfo() {
  GenericResService::getInstance().RequestResList();
  // The result is ignored, so the loading display is hidden after a failed request as well.
  Refresh<SideResService>([](Result<void>) { HideLoading(); }, Refetch::Always);
}

// Lists the packages that a radical's lesson needs. Returns an empty list if one of them is unknown.
std::vector<NeededPackage> PackagesOfLesson(int levelId) {
  auto& lessons = SideResService::getInstance();
  auto& shared = GenericResService::getInstance();
  const auto lesson = lessons.GetResInfo(levelId);
  if (!lesson) return {};
  std::vector<NeededPackage> packages;
  // An id below 1 means that the lesson uses no shared package.
  if (const int id = lesson->GenericId; id >= 1)
    packages.push_back(
        {shared, shared.GetResInfo(id), std::string(AppConst::GenericModuleName), shared.GetItemPath(id)});
  packages.push_back({lessons, lesson, lessons.ModuleName, lessons.GetItemPath(levelId)});
  // The lesson's own record was checked above, so only the shared one can still be missing. It is
  // added first, which is why testing the front is enough; this depends on the order of the two
  // additions.
  return packages.front().record ? packages : std::vector<NeededPackage>();
}

}  // namespace

void CourseCell::InitDataWithScore(const std::string& ids, const std::string& name, const std::string& rank,
                                   const std::string& url, CellPictureLoader loader) {
  LevelId = NumberIn(ids);
  place = NumberIn(rank);
  InitStaticData(name);
  loader(url, imgThumbnail);
}

void CourseCell::ClickItem() {
  if (actionClick) actionClick(LevelId, place);
}

void CourseCell::UpdateBtn() {
  panelLock->SetActive(false);
  goLock->SetActive(false);
  ShowMarks({});
}

// A complete package unlocks the cell. An unknown one (null) shows both locks and no marks, and
// one that is known but incomplete shows `panelLock` with either the progress or the download
// mark.
void CourseCell::UpdateBtnStatus(const PackageRecord* resInfo) {
  if (resInfo && resInfo->IsComplete()) return UpdateBtn();
  const bool isComing = resInfo && resInfo->DownloadStatus == DownloadStatus::Downloading;
  panelLock->SetActive(true);
  goLock->SetActive(!resInfo);
  ShowMarks({.progress = isComing, .download = resInfo && !isComing});
}

void CourseCell::ShowMarks(Marks marks) {
  goProgressBg->SetActive(marks.progress);
  goDownload->SetActive(marks.download);
  goFloor->SetActive(marks.paused);
  goLoading->SetActive(marks.loading);
}

void CourseCell::SetProgress(float progress, int64_t downloadLength, int64_t totalLength) {
  imgProgress->SetFill(progress);
  // Megabytes are counted as 1,000,000 bytes: 12,340,000 of 50,000,000 bytes reads "12.3/50.0MB".
  textProgress->text = fmt::format("{:.1f}/{:.1f}MB", downloadLength / 1e6, totalLength / 1e6);
}

void SideLevelItem::ClickItem() {
  if (isClicking) return;
  BeginLevel();
  CourseCell::ClickItem();
}

void SideLevelItem::BeginLevel() {
  LevelBGDownload::getInstance().StopDownload();
  const std::vector<NeededPackage> packages = PackagesOfLesson(LevelId);
  if (packages.empty()) {
    ReRequestResInfo();
    return ShowMsg("未获取到场景资源信息");
  }
  totalSize = downloadSize = 0;
  imgProgress->SetFill(0);
  auto queue = std::make_shared<BatchDownloadQueue>();
  auto steps = StepsFor(packages, [this](DownloadStep& step) {
    totalSize += step.resInfo->SizeByte;
    SetDownloading();
    textTitle->SetActive(false);
    // Reports can arrive after the cell is destroyed, so the callback holds a Ref and checks it.
    step.ActionProgress = [self = Ref(this)](std::string module, int itemId, std::string, float share,
                                             int64_t done, int64_t total) {
      if (self) self->Progress(module, itemId, share, done, total);
    };
  });
  for (auto& step : steps) queue->AddItem(step);
  Fetch(this, queue);
}

void SideLevelItem::Progress(const std::string& moduleName, int itemId, float progress,
                             int64_t downloadLength, int64_t totalLength) {
  // Reports about other modules or other lessons don't move this cell's bar.
  if (moduleName != AppConst::ChineseSidePackageName || itemId != LevelId) return;
  const int64_t done = downloadLength + downloadSize;
  // The conversion to float matters, since whole-number division would give 0 until the end. With
  // 10 of 40 MB done the bar stands at 0.25. If the total is 0, the share from the report is used
  // instead.
  SetProgress(totalSize > 0 ? float(done) / float(totalSize) : progress, done, totalSize);
  if (progress == 1) downloadSize += totalLength;
}

void SideLevelItem::ShowReady() {
  UpdateBtn();
  textTitle->SetActive(true);
}

void SideLevelItem::ShowFailed() {
  SetDownloadError();
  textTitle->SetActive(true);
}

void SideLevelItem::Open() {
  // Lets only the first call through until the timer below sets `istime` again. The timer does so
  // even if the film isn't opened, so the cell can be used again.
  if (!std::exchange(istime, false)) return;
  StartTask(AudioHelper::PlayDownloadAudio(AudioHelper::SceneVoice(),
                                           SideResService::getInstance().GetItemPath(LevelId) + "side.mp3"));
  RadicalSceneHelper::ItemId = LevelId;
  // The lesson's film opens after a second, but only if this cell is still visible and the child hasn't left
  // the screen.
  After(1, [self = Ref(this)] {
    if (!self) return;
    self->istime = true;
    self->isClicking = false;
    if (self->object->IsActive() && !LoadingCtrl::IsLeaving()) Scenes::Load("PlayerChineseRadical");
  });
}

void ExampleItem::InitDataWithScore2(int newIds, int newRank, const std::string& url,
                                     CellPictureLoader loader) {
  ids = newIds;
  rank = newRank;
  // ExampleStrip reuses these cells, so the pencil replaces the previous stroke's picture until
  // the loader delivers the new one.
  Iron->SetPicture(Load<Picture>("Sprites/Things/96/pencil"));
  loader(url, Iron);
}

void ExampleItem::ClickItem() {
  if (LoadingCtrl::getInstance().IsLoading) return;
  LevelSceneHelper::LevelId = ids;
  LevelSceneHelper::LoadWriteForStroke(rank);
}

DESCRIBE(CourseCell, Alias(RadicalItem), Field(namestr), Field(textProgress), Field(imgThumbnail),
         Field(imgProgress), Field(panelLock), Field(goLock), Field(goProgressBg), Field(goDownload),
         Field(goLoading), Field(goFloor), Method(ClickItem));
DESCRIBE(SideLevelItem, Base(CourseCell), Field(textTitle));
DESCRIBE(ExampleItem, Field(Iron), Method(ClickItem));

}  // namespace sprout
