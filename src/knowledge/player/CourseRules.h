#pragma once
// The rules of the menus: which course is open, done or next.
#include "knowledge/api/CourseRecords.h"
#include "knowledge/stages/IPerformance.h"

namespace sprout::PicbookV2 {

inline bool IsDone(Stage stage, const ProgressData& progress) {
  return (stage == Stage::Video      ? progress.video
          : stage == Stage::Question ? progress.question
                                     : progress.summary) != 0;
}

// Each stage opens with the one before it.
inline bool IsUnlocked(Stage stage, const ProgressData& progress) {
  return stage == Stage::Video || IsDone(static_cast<Stage>(static_cast<int>(stage) - 1), progress);
}

// A course that the reply lacks is not finished.
inline int FinishOf(const AlbumProgressModel& album, int position) {
  return position < std::ssize(album.data) ? album.data[position].finish : 0;
}

// The position of the first unfinished one of `count` courses; 0 when all are finished.
inline int GetJumpIndex2(const AlbumProgressModel& album, int count) {
  for (int position = 0; position < count; ++position)
    if (FinishOf(album, position) == 0) return position;
  return 0;
}

}  // namespace sprout::PicbookV2
