#pragma once
// Which parts of the twenty English lessons a learner has done: the course, its book, its test and its word
// game.
#include "platform/Singleton.h"
#include "progress/stores/ProgressStore.h"

namespace sprout {

inline constexpr int EnglishLessonCount = 20;

struct EnglishStudyProgressInfo {
  int UserId = 0, LevelId = 0;
  int Game = 0, Book = 0, Assessment = 0, Spell = 0;                            // 1 once it is done
  bool IsStudied() const { return Game == 1 && Book == 1 && Assessment == 1; }  // the word game is an extra
};

enum class EnglishStudyType { Game, Book, Assessment, Spell };

extern const ProgressApi<EnglishStudyProgressInfo> EnglishStudyProgressDal;

class EnglishStudyProgressService : public ProgressStore<EnglishStudyProgressInfo>,
                                    public Singleton<EnglishStudyProgressService> {
 public:
  using Level = EnglishStudyProgressInfo;
  EnglishStudyProgressService();

  int StudyingLevel() const;  // the first one whose course is not done; later ones are locked
  // The first lesson that is begun but not complete, else a new record of lesson 1.
  Level GetCurrentStudy(const std::function<bool(const Level&)>& isComplete = {}) const;
  Level GetCurrentStudyBook() const;
  Level GetCurrentStudyAssessment() const;

  void UpdateProgressForLevel(int levelId, EnglishStudyType studyType, int value);

 private:
  static void AddRewardGold(const Level& record, int levelId);
};

}  // namespace sprout
