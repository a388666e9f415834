#pragma once
// The learner's literacy levels: the map, the lesson runner and the rewards ask here what is done and what
// comes next.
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
  void DeleteList();  // only the file

  StudyProgressInfo GetCurrentStudy() const;  // the first level that was begun and not finished
  int OldStudyingLevel() const;
  int StudyingLevel(int nowLevelId = 0) const;  // the next one to study; the one being played counts as done
  std::vector<int> StudyingLevelList() const;   // all that count as learned

  std::vector<StudyProgressInfo> GetListNoExam() const;
  int GetListNoExamCount() const;
  int GetListNoExamOrNoSkip() const;  // without the levels of characters that the learner knew before

  // Each level teaches one character; where the level list names none, both have the same number.
  static int GetLevleIdForWordId(int wordId);
  static int GetWordIdForLevleId(int levelId);
  static int TaughtCharacter(int levelId);  // 0 for tests, which teach none
  static std::vector<int> DeduplicateList(const std::vector<int>& list);

  // Stores a result at once and sends it. The callback hears whether the server has it, but not when nothing
  // is new or other levels are just being sent. With `isNull` it is sent in any case.
  void UpdateProgressForLevel(int levelId, StudyType studyType, int value, int star = 0, bool isNull = false,
                              Callback callback = {});
  void BatchUpdateCloud();  // all that wait, in one request

  // See ProgressStore; `syncOldProgress` also sends a list that came from elsewhere.
  void CompareCloudProgress(std::vector<StudyProgressInfo> cloud, bool syncOldProgress, bool batchAdd);
  void ResetProgress(Callback callback = {});  // everywhere, once the server agrees
};

// The progress that earlier versions of the application have kept.
class StudyProgressService_Old : public Singleton<StudyProgressService_Old>,
                                 public ProgressStore<StudyProgressInfo> {
 public:
  static constexpr std::string_view LESSON_PROGRESS_CONFIG_NAME = "LessonProgress";

  StudyProgressService_Old();
  void ResetProgress();
  void UpdateProgressForLevel(int levelId, StudyType studyType, int value, int star);
};

}  // namespace sprout
