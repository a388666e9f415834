/*
 * Applies the general progress store to the mathematics levels, which run from 1 to LastLevel. A
 * new result is merged into the store first, and only a real improvement is queued and sent to the
 * server.
 */
#include "math/progress/MathStudyProgressService.h"

#include "accounts/Membership.h"
#include "math/progress/MathStudyProgressDal.h"
#include "platform/AppConst.h"
#include "progress/stores/StudyProgressService.h"

namespace sprout {
namespace {

using Level = StudyProgressInfo;
constexpr int LastLevel = MathAppConst::MaxLevelCount;
const ProgressProfile<Level> Profile{
    "LessonProgress", {&Level::Game, &Level::Star, &Level::Exam}, MathStudyProgressDal};

}  // namespace

MathStudyProgressService::MathStudyProgressService() : ProgressStore(Profile) {}

int MathStudyProgressService::StudyingLevel() const { return FirstNotDone(LastLevel); }

Level MathStudyProgressService::GetCurrentStudy() const {
  // Levels without a row are passed over, and so are those whose Game is 1, except the last level.
  // If 1 and 2 have Game 1 and 3 has 0, the result is 3.
  for (int level = 1; level <= LastLevel; ++level)
    if (const Level* begun = GetProgress(level); begun && (begun->Game != 1 || level == LastLevel))
      return *begun;
  return {.UserId = MathMembership.UserId(), .LevelId = 1};
}

void MathStudyProgressService::UpdateProgressForLevel(int levelId, StudyType studyType, int value, int star) {
  const bool isGame = studyType == StudyType::Game;
  // Values that don't belong to this kind of result are passed as 0, which can't replace a better
  // stored one. An exam of 80 thus raises only Exam, and `star` is ignored.
  const int exam = studyType == StudyType::Exam ? value : 0;
  if (!Raise(levelId,
             {{&Level::Game, isGame ? value : 0}, {&Level::Star, isGame ? star : 0}, {&Level::Exam, exam}}))
    return;
  AddNeedUpdateCloud(levelId);
  UpdateCloudProgress();
}

void MathStudyProgressService::ResetProgress() {
  ResetCourse(MathStudyProgressDal, "重置课程失败:", [self = Ref(this)] {
    if (self) self->DeleteList();
  });
}

}  // namespace sprout
