#pragma once
// The learner's mathematics levels: which are done, with how many stars, and the best result of each test.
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

  int StudyingLevel() const;                  // the first that is not done; at most the last one
  StudyProgressInfo GetCurrentStudy() const;  // the first level that was begun and not finished

  // Stores a result at once and sends it. Values never fall.
  void UpdateProgressForLevel(int levelId, StudyType studyType, int value, int star = 0);
  void ResetProgress(Callback callback = {});  // everywhere, once the server agrees; tells the parents
};

}  // namespace sprout
