/*
 * Keeps one row of progress for each pair of level and scene name, and a queue of the changes that
 * the server hasn't confirmed. UpdateProgress merges a result into its row, saves the list and
 * queues the row's key; nothing is sent until UpdateCloud. CompareCloudProgress merges the
 * server's list with the stored one in both directions and then uploads what the server lacks.
 */
#include "math/progress/MathSceneProgressService.h"

#include "math/progress/MathStudyProgressDal.h"

namespace sprout {
namespace {

// Works on const and on changeable lists. The result points into the vector, so it must not be
// used after a row has been added or erased.
auto* RowOf(auto& rows, int levelId, std::string_view sceneName) {
  auto found =
      std::ranges::find_if(rows, [&](auto& row) { return row.scene_id == levelId && row.name == sceneName; });
  return found == rows.end() ? nullptr : &*found;
}

}  // namespace

void MathSceneProgressService::ResetList() {
  progressList.Open(LearnerFile(AppType::Math, "SceneProgress", LearnerOf(AppType::Math).id));
  // `changes` keeps counting here. New changes therefore get higher numbers than an upload still
  // under way, and its late reply can't remove them from the queue.
  updateCloudList.clear();
}

const SceneProgressInfo* MathSceneProgressService::GetProgress(int levelId,
                                                               std::string_view sceneName) const {
  return RowOf(*progressList, levelId, sceneName);
}

SceneProgressInfo* MathSceneProgressService::Find(const SceneProgressInfo& row) {
  return RowOf(progressList.ChangeUnsaved(), row.scene_id, row.name);
}

void MathSceneProgressService::Await(const SceneProgressInfo& row) {
  updateCloudList.push_back({++changes, row.scene_id, row.name});
}

void MathSceneProgressService::UpdateProgressForScene(int levelId, std::string sceneName, int totalNum,
                                                      int finishNum) {
  UpdateProgress(
      {.scene_id = levelId, .name = std::move(sceneName), .total_num = totalNum, .finish_num = finishNum});
}

void MathSceneProgressService::UpdateProgress(const SceneProgressInfo& row) {
  if (SceneProgressInfo* stored = Find(row)) {
    // With 3 of 5 stored, a result of 2 of 5 changes nothing, while 2 of 6 is stored as 3 of 6.
    if (stored->finish_num >= row.finish_num && stored->total_num == row.total_num) return;
    stored->finish_num = std::max(stored->finish_num, row.finish_num);
    stored->total_num = row.total_num;
  } else {
    AddNewProgress(row);
  }
  SaveConfig();
  Await(row);
}

void MathSceneProgressService::UpdateCloud() {
  std::vector<SceneProgressInfo> rows;
  // The queue holds keys, so each row is sent with its present values, and one deleted since then
  // is skipped.
  for (const Change& change : updateCloudList)
    if (auto* row = GetProgress(change.levelId, change.sceneName)) rows.push_back(*row);
  if (rows.empty()) return;
  // `last` is the newest change in this upload. If it is 3, success removes changes 1 to 3, and a
  // change 4 made meanwhile stays queued. After a failure all of them stay for the next call.
  MathStudyProgressDal.BatchAddSceneProgress(
      JsonHelper::toJson(rows), [self = Ref(this), last = changes](const ApiBoolValueInfo& saved) {
        if (self && saved.Data)
          std::erase_if(self->updateCloudList, [&](auto& change) { return change.number <= last; });
      });
}

void MathSceneProgressService::CompareCloudProgress(std::vector<SceneProgressInfo> cloud) {
  if (progressList->empty()) return SetList(std::move(cloud));
  bool isChanged = false;
  for (SceneProgressInfo& row : progressList.ChangeUnsaved()) {
    const SceneProgressInfo* there = RowOf(cloud, row.scene_id, row.name);
    // The higher number of finished tasks wins: 4 here against 2 there queues the row, and 4
    // against 5 stores 5 here.
    if (!there || there->finish_num < row.finish_num) {
      Await(row);
    } else if (there->finish_num > row.finish_num) {
      row.finish_num = there->finish_num;
      isChanged = true;
    }
  }
  for (const SceneProgressInfo& row : cloud) {
    // Rows added by this loop are found too, so a scene that the server lists twice is added once.
    if (Find(row)) continue;
    AddNewProgress(row);
    isChanged = true;
  }
  if (isChanged) SaveConfig();
  UpdateCloud();
}

void MathSceneProgressService::KeepLevels(const std::vector<StudyProgressInfo>& levels) {
  updateCloudList.clear();
  std::erase_if(progressList.Change(), [&](const SceneProgressInfo& row) {
    return std::ranges::count(levels, row.scene_id, &StudyProgressInfo::LevelId) == 0;
  });
}

}  // namespace sprout
