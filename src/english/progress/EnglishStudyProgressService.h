#pragma once
// Stores which parts of the twenty English lessons a learner has finished: the main part with its films and
// games, the book, the assessment and the word-shooting game.
#include "platform/Singleton.h"
#include "progress/stores/ProgressStore.h"

namespace sprout {

inline constexpr int EnglishLessonCount = 20;

struct EnglishStudyProgressInfo {
  int UserId = 0, LevelId = 0;
  // The four parts of a lesson; each is 1 if the learner has finished it, otherwise 0.
  int Game = 0, Book = 0, Assessment = 0, Spell = 0;
  // Returns whether the lesson is finished. The word-shooting game isn't needed for that.
  bool IsStudied() const { return Game == 1 && Book == 1 && Assessment == 1; }
};

enum class EnglishStudyType { Game, Book, Assessment, Spell };

extern const ProgressApi<EnglishStudyProgressInfo> EnglishStudyProgressDal;

class EnglishStudyProgressService : public ProgressStore<EnglishStudyProgressInfo>,
                                    public Singleton<EnglishStudyProgressService> {
 public:
  using Level = EnglishStudyProgressInfo;
  EnglishStudyProgressService();

  // Returns the first lesson whose main part isn't finished; all later lessons are locked.
  int StudyingLevel() const;
  // Returns the stored progress of the first unfinished lesson; if there is none, that of the last lesson or
  // an empty one for lesson 1. `isComplete` tells which lessons are finished; by default, `IsStudied` does.
  Level GetCurrentStudy(const std::function<bool(const Level&)>& isComplete = {}) const;
  Level GetCurrentStudyBook() const;
  Level GetCurrentStudyAssessment() const;

  void UpdateProgressForLevel(int levelId, EnglishStudyType studyType, int value);

 private:
  static void AddRewardGold(const Level& record, int levelId);
};

}  // namespace sprout
