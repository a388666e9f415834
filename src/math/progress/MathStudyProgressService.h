#pragma once
// The learner's progress in mathematics: completed levels, their stars, and the best result of each test.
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

  int StudyingLevel() const;  // the first level that isn't completed; if all are, the last one
  StudyProgressInfo GetCurrentStudy() const;  // the first level that was started but not completed

  // Stores a result and sends it to the server. Stored values never decrease.
  void UpdateProgressForLevel(int levelId, StudyType studyType, int value, int star = 0);
  // asks the server to delete the progress, then deletes it on this device, and shows the outcome
  void ResetProgress(Callback callback = {});
};

}  // namespace sprout
