#pragma once
// Which parts of the twenty English lessons a learner has finished: the course, the book, the test and the
// word game.
#include "platform/Singleton.h"
#include "progress/stores/ProgressStore.h"

namespace sprout {

inline constexpr int EnglishLessonCount = 20;

struct EnglishStudyProgressInfo {
  int UserId = 0, LevelId = 0;
  int Game = 0, Book = 0, Assessment = 0, Spell = 0;  // each is 1 when it is finished
  bool IsStudied() const { return Game == 1 && Book == 1 && Assessment == 1; }  // the word game is optional
};

enum class EnglishStudyType { Game, Book, Assessment, Spell };

extern const ProgressApi<EnglishStudyProgressInfo> EnglishStudyProgressDal;

class EnglishStudyProgressService : public ProgressStore<EnglishStudyProgressInfo>,
                                    public Singleton<EnglishStudyProgressService> {
 public:
  using Level = EnglishStudyProgressInfo;
  EnglishStudyProgressService();

  int StudyingLevel() const;  // the first lesson without a finished course; later lessons are locked
  // Returns the first lesson that was begun but not completed, or a new record of lesson 1.
  Level GetCurrentStudy(const std::function<bool(const Level&)>& isComplete = {}) const;
  Level GetCurrentStudyBook() const;
  Level GetCurrentStudyAssessment() const;

  void UpdateProgressForLevel(int levelId, EnglishStudyType studyType, int value);

 private:
  static void AddRewardGold(const Level& record, int levelId);
};

}  // namespace sprout
