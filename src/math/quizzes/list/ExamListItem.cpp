/*
 * Shows one quiz in the list and switches its locks, download button and progress bar with the
 * state of its package. InitUI has to run first, because it stores the ItemId by which
 * UpdateBtnStatus looks up whether the quiz is unlocked. The SetDownload methods then change only
 * the parts that a running download affects.
 */
#include "math/quizzes/list/ExamListItem.h"

#include "math/progress/MathStudyProgressService.h"
#include "platform/ApplicationUtil.h"
#include "platform/DeepLink.h"

namespace sprout {

bool AreAllExamsOpen() { return DeepLink::Wants("math_exam"); }

void ExamListItem::InitUI(const MathExamListInfo& examListInfo, const std::string& index) {
  ItemId = examListInfo.LevelId;
  textTitle->text = examListInfo.Name;
  thumbFilePath = MathExamListService::getInstance().GetThumbFilePath(examListInfo.Thumb);
  SetImage(examListInfo.Thumb, imgThumb);
  examLabelNum->SetPicture(Load<Picture>("MathSprites/ExamList/num" + index));
  // Progress is looked up by the level to which the quiz belongs, not by the quiz's own id in
  // ItemId.
  const auto progress = MathStudyProgressService::getInstance().GetProgress(examListInfo.Level());
  // Without a score of at least 1, the score's background is not switched on here.
  if (!progress || progress->Exam < 1) return;
  examScoreBg->SetActive(true);
  examScore->text = std::to_string(progress->Exam);
}

void ExamListItem::UpdateBtnStatus(const PackageRecord* resInfo) {
  // The order of the cases matters: the lock comes before the state of the package, and the null
  // check must precede the uses of `resInfo`.
  if (!MathStudyProgressService::getInstance().CompleteGame(ItemId))
    Switch({panelLock, goLock}, {goDownload, goProgressBg, examScoreBg});
  else if (!resInfo) Switch({panelLock, goDownload}, {goProgressBg});
  else if (resInfo->IsComplete()) Switch({}, {panelLock});
  else if (resInfo->DownloadStatus == DownloadStatus::Downloading)
    Switch({panelLock, goProgressBg}, {goDownload, examScoreBg});
  else Switch({panelLock, goDownload}, {goProgressBg, examScoreBg});
  // Has to follow the cases above, because several of them switch panelLock on.
  if (AreAllExamsOpen() && ItemId == 1) panelLock->SetActive(false);
  goLoading->SetActive(false);
}

void ExamListItem::SetDownloading() { Switch({goProgressBg}, {goDownload, imgThumbLock}); }
void ExamListItem::SetDownloadPause() { Switch({goDownload, imgThumbLock}, {goProgressBg}); }
void ExamListItem::SetDownloadComplete() { Switch({}, {imgThumbLock, goProgressBg, goDownload}); }
void ExamListItem::SetDownloadError() { Switch({panelLock, goDownload}, {goProgressBg, goLoading}); }

void ExamListItem::SetProgress(float progress, int64_t downloadLength, int64_t totalLength) {
  imgProgress->SetFill(progress);
  // A megabyte is 1,000,000 bytes here: 1,500,000 of 20,000,000 gives "1.5/20.0MB".
  textProgress->text =
      fmt::format("{:.1f}/{:.1f}MB", double(downloadLength) / 1e6, double(totalLength) / 1e6);
}

DESCRIBE(ExamListItem, Base(PackageCard), Field(examLabelNum), Field(goLock), Field(imgThumbLock),
         Field(examScore), Field(examScoreBg));

}  // namespace sprout
