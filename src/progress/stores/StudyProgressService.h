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

  // Returns the first level that the learner has begun but not completed.
  StudyProgressInfo GetCurrentStudy() const;
  int OldStudyingLevel() const;
  // Returns the next level to learn. The level that is being played can be given as `nowLevelId`; it then
  // counts as completed.
  int StudyingLevel(int nowLevelId = 0) const;
  std::vector<int> StudyingLevelList() const;  // returns all levels that count as learned

  std::vector<StudyProgressInfo> GetListNoExam() const;
  int GetListNoExamCount() const;
  // Returns the number of levels in which the learner has made progress, without tests and without levels
  // whose character the learner knew before the course.
  int GetListNoExamOrNoSkip() const;

  // Both functions convert between a level and the character that it teaches. If the list of levels has no
  // such entry, they return the same number that they were given.
  static int GetLevleIdForWordId(int wordId);
  static int GetWordIdForLevleId(int levelId);
  // Returns the id of the character that a level teaches, or 0 for a test.
  static int TaughtCharacter(int levelId);
  static std::vector<int> DeduplicateList(const std::vector<int>& list);

  // Stores a result in the learner's file and uploads it. `callback` gets true if the server has accepted the
  // result. It isn't called if nothing has changed, or while other levels are being uploaded. If `isNull` is
  // true, an unchanged result is uploaded, too.
  void UpdateProgressForLevel(int levelId, StudyType studyType, int value, int star = 0, bool isNull = false,
                              Callback callback = {});
  void BatchUpdateCloud();  // uploads all levels that wait for it with one request

  // Merges the back end's progress with that on the device. If `syncOldProgress` is true, `cloud` has
  // progress from an earlier version of the application, which is uploaded again.
  void CompareCloudProgress(std::vector<StudyProgressInfo> cloud, bool syncOldProgress, bool batchAdd);
  void ResetProgress(Callback callback = {});  // resets the course on the server and then on the device
};

// Resets a course on the server, and shows a message with the outcome. When the server has answered, the
// progress on the device is deleted as well; see CourseReset.h. `then` runs only if the course was reset.
void ResetCourse(const ProgressApi<StudyProgressInfo>& api, const char* failure, Action then = {});

// Progress that earlier versions of the application have stored. Their levels were different ones.
class StudyProgressService_Old : public Singleton<StudyProgressService_Old>,
                                 public ProgressStore<StudyProgressInfo> {
 public:
  static constexpr std::string_view LESSON_PROGRESS_CONFIG_NAME = "LessonProgress";

  StudyProgressService_Old();
  void ResetProgress();
  void UpdateProgressForLevel(int levelId, StudyType studyType, int value, int star);
};

}  // namespace sprout
