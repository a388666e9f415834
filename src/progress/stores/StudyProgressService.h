#pragma once
// The learner's progress in literacy levels. The map, the lesson runner and the rewards ask it which levels
// are completed and which one comes next.
//
//   StudyProgressService::getInstance().UpdateProgressForLevel(level, StudyType::Game, 1);
#include "platform/Singleton.h"
#include "progress/stores/LearnedLevels.h"
#include "progress/stores/ProgressStore.h"
#include "progress/stores/StudyProgressInfo.h"

namespace sprout {

class StudyProgressService : public Singleton<StudyProgressService>, public ProgressStore<StudyProgressInfo> {
 public:
  static constexpr std::string_view LESSON_PROGRESS_CONFIG_NAME = "NewLessonProgress";

  StudyProgressService();
  void DeleteList();  // deletes the file; the list in memory stays

  StudyProgressInfo GetCurrentStudy() const;  // the first level that was started but not completed
  int OldStudyingLevel() const;
  // The next level to learn; nowLevelId, the level being played, counts as done.
  int StudyingLevel(int nowLevelId = 0) const;
  std::vector<int> StudyingLevelList() const;  // all levels that count as learned

  std::vector<StudyProgressInfo> GetListNoExam() const;
  int GetListNoExamCount() const;
  int GetListNoExamOrNoSkip() const;  // without levels whose characters the learner knew before the course

  // Both functions convert between a level and the character that it teaches. If the level list doesn't name
  // one, both have the same number.
  static int GetLevleIdForWordId(int wordId);
  static int GetWordIdForLevleId(int levelId);
  static int TaughtCharacter(int levelId);  // the character that a level teaches; 0 for tests
  static std::vector<int> DeduplicateList(const std::vector<int>& list);

  // Stores a result at once and uploads it. The callback gets whether the server has accepted it; it is not
  // called if nothing has changed or while other levels are being uploaded. With `isNull`, unchanged results
  // are uploaded, too.
  void UpdateProgressForLevel(int levelId, StudyType studyType, int value, int star = 0, bool isNull = false,
                              Callback callback = {});
  void BatchUpdateCloud();  // uploads all waiting levels in one request

  // Merges the back end's levels as ProgressStore does. With `syncOldProgress`, the given levels are
  // uploaded, too, because they come from an earlier version.
  void CompareCloudProgress(std::vector<StudyProgressInfo> cloud, bool syncOldProgress, bool batchAdd);
  void ResetProgress(Callback callback = {});  // resets the course at the server, then on the device
};

// The progress stored by earlier versions of the application, which had other levels.
class StudyProgressService_Old : public Singleton<StudyProgressService_Old>,
                                 public ProgressStore<StudyProgressInfo> {
 public:
  static constexpr std::string_view LESSON_PROGRESS_CONFIG_NAME = "LessonProgress";

  StudyProgressService_Old();
  void ResetProgress();
  void UpdateProgressForLevel(int levelId, StudyType studyType, int value, int star);
};

}  // namespace sprout
