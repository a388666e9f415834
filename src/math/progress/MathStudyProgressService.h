#pragma once
// The learner's progress in mathematics: completed levels, their stars, and the best result of each quiz.
//
//   MathStudyProgressService::getInstance().UpdateProgressForLevel(level, StudyType::Exam, score);
#include "platform/Singleton.h"
#include "progress/stores/ProgressStore.h"
#include "progress/stores/StudyProgressInfo.h"

namespace sprout {

class MathStudyProgressService : public Singleton<MathStudyProgressService>,
                                 public ProgressStore<StudyProgressInfo> {
 public:
  MathStudyProgressService();

  // Returns the first level that isn't completed; if all are, the last level.
  int StudyingLevel() const;
  // Returns the first level that was started but isn't completed.
  StudyProgressInfo GetCurrentStudy() const;

  // Stores a level's result and sends it to the server. A worse result never replaces a better one.
  void UpdateProgressForLevel(int levelId, StudyType studyType, int value, int star = 0);
  // Deletes the learner's progress on the server and then on this device, and shows a message with the
  // outcome.
  void ResetProgress();
};

}  // namespace sprout
