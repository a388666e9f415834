#pragma once
// The rules for the menus of the knowledge courses: which courses and stages are locked or finished, and
// which course comes next.
#include "knowledge/api/CourseRecords.h"
#include "knowledge/stages/IPerformance.h"

namespace sprout::PicbookV2 {

inline bool IsDone(Stage stage, const ProgressData& progress) {
  return (stage == Stage::Video      ? progress.video
          : stage == Stage::Question ? progress.question
                                     : progress.summary) != 0;
}

// Returns whether the child may open a stage. The first stage is always open, each other one when the stage
// before it is finished.
inline bool IsUnlocked(Stage stage, const ProgressData& progress) {
  return stage == Stage::Video || IsDone(static_cast<Stage>(static_cast<int>(stage) - 1), progress);
}

// Returns 1 if the course at this position of the album is finished, otherwise 0. A course that is missing in
// the server's reply isn't finished.
inline int FinishOf(const AlbumProgressModel& album, int position) {
  return position < std::ssize(album.data) ? album.data[position].finish : 0;
}

// Returns the position of the first course that isn't finished, or 0 if all are finished.
inline int GetJumpIndex2(const AlbumProgressModel& album, int count) {
  for (int position = 0; position < count; ++position)
    if (FinishOf(album, position) == 0) return position;
  return 0;
}

}  // namespace sprout::PicbookV2
