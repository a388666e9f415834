/*
 * Keeps the learner's progress in the English lessons as records in a ProgressStore, set up by
 * `Profile`. The getters search these records for the lesson to go on with. A new value goes the
 * other way: it is raised in the store, passed on for the upload, and may then earn the reward for
 * the next lesson.
 */
#include "english/progress/EnglishStudyProgressService.h"

#include "accounts/Membership.h"
#include "english/progress/LevelGoldService.h"

namespace sprout {

using Level = EnglishStudyProgressInfo;

DESCRIBE(EnglishStudyProgressInfo, ReplyField(UserId, user_id), ReplyField(LevelId, scene_id),
         ReplyField(Game, game), ReplyField(Book, book), ReplyField(Assessment, test),
         ReplyField(Spell, spell));

const ProgressApi<Level> EnglishStudyProgressDal{.app = AppType::English,
                                                 .listPath = "v1/progress/user-progress",
                                                 .savePath = "v1/progress/progress",
                                                 .resetPath = {},
                                                 .batchPath = {},
                                                 .parts = {{"game", &Level::Game},
                                                           {"book", &Level::Book},
                                                           {"test", &Level::Assessment},
                                                           {"spell", &Level::Spell}},
                                                 .listLog = "学习进度："};

// The fields in `merged` must be in the order of the enumeration EnglishStudyType.
static const ProgressProfile<Level> Profile{
    .fileName = "EnglishLessonProgress",
    .merged = {&Level::Game, &Level::Book, &Level::Assessment, &Level::Spell},
    .api = EnglishStudyProgressDal,
    .keepsDuplicates = true};

EnglishStudyProgressService::EnglishStudyProgressService() : ProgressStore(Profile) {}

int EnglishStudyProgressService::StudyingLevel() const { return FirstNotDone(EnglishLessonCount); }

// Goes by lesson number, not by the order of the records, and checks each record of a lesson, as
// there can be several. Lessons without a record are passed over: if lesson 1 is finished, lesson
// 2 has no record and lesson 3 is unfinished, the result is lesson 3.
Level EnglishStudyProgressService::GetCurrentStudy(
    const std::function<bool(const Level&)>& isComplete) const {
  Level current{.UserId = EnglishMembership.UserId(), .LevelId = 1};
  for (int level = 1; level <= EnglishLessonCount; ++level)
    for (const Level& record : *records) {
      if (record.LevelId != level) continue;
      if (isComplete ? !isComplete(record) : !record.IsStudied()) return record;
      // Reached only if this record of the last lesson is finished.
      if (level == EnglishLessonCount) current = record;
    }
  return current;
}

Level EnglishStudyProgressService::GetCurrentStudyBook() const {
  return GetCurrentStudy([](const Level& level) { return level.Book == 1; });
}

Level EnglishStudyProgressService::GetCurrentStudyAssessment() const {
  return GetCurrentStudy([](const Level& level) { return level.Assessment == 1; });
}

void EnglishStudyProgressService::UpdateProgressForLevel(int levelId, EnglishStudyType studyType, int value) {
  // The enumeration value is the index: Assessment is 2 and picks the third entry of `merged`. If
  // Raise returns false, there is no upload and no reward.
  if (!Raise(levelId, {{profile.merged.at(static_cast<size_t>(studyType)), value}})) return;
  AddNeedUpdateCloud(levelId);
  UpdateCloudProgress();
  // Reads the record after Raise, so that the part finished just now counts.
  AddRewardGold(*GetProgress(levelId), levelId);
}

void EnglishStudyProgressService::AddRewardGold(const Level& record, int levelId) {
  // Finishing lesson 4 stores the reward for reaching lesson 5. Lesson 20 has no successor, so it
  // stores none.
  if (record.IsStudied() && levelId < EnglishLessonCount)
    LevelGoldService::getInstance().AddReward(levelId + 1);
}

DESCRIBE(EnglishStudyProgressService, Function(getInstance), Method(StudyingLevel), Method(CompleteGame),
         Method(UpdateProgressForLevel));

}  // namespace sprout
