/*
 * Fetches the learner's progress after a login and merges it with the records on the device. If
 * both are empty, progress from an earlier version is used instead: first that on the device, then
 * that on the back end. It is converted to the present levels before it is merged. Once a request
 * has been sent, the step finishes through End, which also hides the loading display.
 */
#include "progress/stores/StudyProgressStep.h"

#include "accounts/Membership.h"
#include "engine/core/Log.h"
#include "progress/stores/StudyProgressDal.h"
#include "progress/stores/StudyProgressService.h"
#include "ui/Say.h"

namespace sprout {

void StudyProgressStep::Begin() {
  if (!Membership.IsLogin()) return Complete();
  StudyProgressDal.GetStudyProgress(
      [this, self = Self()](ApiModelListInfo<StudyProgressInfo> list, int userId) {
        StudyProgressService& progress = StudyProgressService::getInstance();
        if (list.Data.empty() && progress.GetList().empty()) return DealOldProgress();
        // Another learner may have logged in while the request was running, so a list with entries
        // must belong to the present one. An empty list brings in nothing foreign, and the call
        // still lets waiting levels be uploaded.
        if (list && (list.Data.empty() || userId == Membership.UserId())) try {
            progress.CompareCloudProgress(std::move(list.Data), false, false);
          } catch (...) {
            // The exception stops here so that End is still reached and the login can go on.
            LogException("CompareCloudProgress 进度同步失败");
          }
        End();
      });
}

void StudyProgressStep::DealOldProgress() {
  const std::vector<StudyProgressInfo>& stored = StudyProgressService_Old::getInstance().GetList();
  if (!stored.empty()) return SyncOldProgress(stored);
  StudyProgressDal_Old.GetStudyProgress([this, self = Self()](const ApiModelListInfo<StudyProgressInfo>& list,
                                                              int) { SyncOldProgress(list.Data); });
}

void StudyProgressStep::SyncOldProgress(const std::vector<StudyProgressInfo>& oldList) {
  std::vector<StudyProgressInfo> list = ConvertOldProgress(oldList);
  if (!list.empty()) StudyProgressService::getInstance().CompareCloudProgress(std::move(list), true, true);
  End();
}

void StudyProgressStep::End() {
  HideLoading();
  Complete();
}

// With six levels in a unit, old level 2 becomes the levels 2 * 6 - 5 = 7 to 2 * 6 - 0 = 12, in
// rising order. Each counts as completed and gets the old level's stars. Level 0 is left out, as
// it would give the numbers -5 to 0.
std::vector<StudyProgressInfo> ConvertOldProgress(const std::vector<StudyProgressInfo>& oldList) {
  std::vector<StudyProgressInfo> levels;
  for (const StudyProgressInfo& old : oldList)
    for (int inUnit = LevelsInUnit - 1; old.LevelId != 0 && inUnit >= 0; --inUnit)
      levels.push_back({.UserId = old.UserId,
                        .LevelId = old.LevelId * LevelsInUnit - inUnit,
                        .Game = 1,
                        .Exam = 0,
                        .Star = old.Star});
  return levels;
}

}  // namespace sprout
