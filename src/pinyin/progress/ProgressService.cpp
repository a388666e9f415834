/*
 * Records results in the pinyin lessons and works out the progress in a lesson and in the course.
 * Both update methods find the lesson's record, change its values and call SaveAndSend, which
 * writes the file before it sends anything. SyncWithCloud works in the other direction and merges
 * what the back end has stored; MergeOthers deals with fields that `Profile` doesn't list for
 * merging. `totalProgress` is a stored number that doesn't follow new results by itself.
 */
#include "pinyin/progress/ProgressService.h"

#include "accounts/Membership.h"
#include "engine/core/Clock.h"
#include "pinyin/progress/ActivityKind.h"
#include "platform/PathHelper.h"

namespace sprout {
namespace {

using Lesson = StudyProgressInfoPinYin;

constexpr const char* LESSON_PROGRESS_CONFIG_NAME = "LessonProgress";
constexpr StudyDalSpell Api;
const ProgressProfile<Lesson, StudyDalSpell> Profile{
    .fileName = LESSON_PROGRESS_CONFIG_NAME,
    .merged = {&Lesson::Game, &Lesson::Spell, &Lesson::Spell2, &Lesson::Read, &Lesson::Read2, &Lesson::Write,
               &Lesson::Write2, &Lesson::Exam, &Lesson::Exam2},
    .api = Api,
    .keepsDuplicates = true,
    .done = Lesson::Done,
    .isEncrypted = true,
    .folder = PathHelperSpell::GetConfigPath};

}  // namespace

ProgressService::ProgressService() : ProgressStore(Profile) { SetTotalProgress(); }

void ProgressService::ResetList() {
  ProgressStore::ResetList();
  // Loads the present learner's progress now, so that later changes are saved into this learner's file.
  GetList();
  // Zero also lets SyncWithCloud work out the total from the next reply.
  totalProgress = 0;
}

bool ProgressService::IsCompleteWrite(int levelId) const {
  const Lesson* lesson = GetProgress(levelId);
  return lesson && lesson->Write == Lesson::Done;
}

int ProgressService::StudyingLevel() const { return FirstNotDone(LessonCount); }

// The game counts as one part, so the divisor is at least 1. A lesson with one writing and one
// reading activity has 3 parts: Game 100, Write 100 and Read 40 give 240 / 3 = 80.
float ProgressService::GetLevelProgress(const Lesson& lesson) {
  float sum = lesson.Game;
  int parts = 1;
  for (const ActivityKind& kind : ActivityKind::All()) {
    sum += lesson.*kind.first + lesson.*kind.second;
    parts += kind.Table().CountIn(lesson.LevelId);
  }
  return sum / parts;
}

void ProgressService::SetTotalProgress(const std::vector<Lesson>& list) {
  float sum = 0;
  for (const Lesson& lesson : list) sum += GetLevelProgress(lesson);
  // Divides by the full course, 20 * 100, so lessons missing from the list count as 0. Five
  // finished lessons give 500 / 2000 = 0.25.
  totalProgress = sum / (LessonCount * Lesson::Done);
}

void ProgressService::UpdateProgressForLevel(int levelId, LevelResTypeSpell resType, float value, int star) {
  // Has to come before RecordOf, after which the lesson has a record. A new record is saved even
  // if no value rises.
  bool isChanged = !GetProgress(levelId);
  Lesson& lesson = RecordOf(levelId);
  if (resType == LevelResTypeSpell::Game) {
    isChanged |= RaiseTo(lesson.Game, value);
    isChanged |= RaiseTo(lesson.Star, star);
  } else if (const ActivityKind* kind = ActivityKind::Of(resType)) {
    isChanged |= RaiseActivity(lesson, resType, false, value);
    // The second field is only filled if the lesson has a second activity. Otherwise it would add
    // to the sum in GetLevelProgress but not to the parts, and the average could exceed 100.
    if (kind->Table().CountIn(levelId) > 1) isChanged |= RaiseActivity(lesson, resType, true, value);
  }
  if (isChanged) SaveAndSend(levelId);
}

void ProgressService::UpdateProgressForIndex(int index, LevelResTypeSpell resType, float value) {
  const ActivityKind* kind = ActivityKind::Of(resType);
  const bool isGame = resType == LevelResTypeSpell::Game;
  const int levelId = isGame ? index : kind ? kind->Table().LessonOf(index) : 0;
  // Unknown activities belong to no lesson. Nothing is saved for them, because an empty record would count as
  // progress.
  if (levelId == 0) return;
  bool isChanged = !GetProgress(levelId);
  Lesson& lesson = RecordOf(levelId);
  if (isGame) lesson.Game = value;
  else isChanged |= RaiseActivity(lesson, resType, kind->Table().IsSecond(index), value);
  if (isChanged) SaveAndSend(levelId);
}

// `resType` must have an entry in ActivityKind, because the pointer from Of is used unchecked. The
// date changes only together with a better score, so it stays the date of the best result.
bool ProgressService::RaiseActivity(Lesson& lesson, LevelResTypeSpell resType, bool isSecond, float value) {
  const ActivityKind& kind = *ActivityKind::Of(resType);
  if (!RaiseTo(lesson.*(isSecond ? kind.second : kind.first), value)) return false;
  if (resType == LevelResTypeSpell::Exam)
    (isSecond ? lesson.Exam2Date : lesson.ExamDate) = Clock::Text(Clock::Unix(), "%Y-%m-%d");
  return true;
}

void ProgressService::SaveAndSend(int levelId) {
  SaveConfig();
  AddNeedUpdateCloud(levelId);
  UpdateCloudProgress();
}

// Has to run while `lesson` still holds its own scores. If Exam had already been raised from 70 to
// the back end's 90, the comparison would fail and the old date would stay.
bool ProgressService::MergeOthers(Lesson& lesson, const Lesson& cloud) {
  // Takes the date of a better test score from the back end. The score itself is merged and saved elsewhere.
  if (lesson.Exam < cloud.Exam) lesson.ExamDate = cloud.ExamDate;
  if (lesson.Exam2 < cloud.Exam2) lesson.Exam2Date = cloud.Exam2Date;
  // Sends the lesson again if only its stars are new, for example after it was played again offline.
  if (lesson.Game == cloud.Game && lesson.Star > cloud.Star) AddNeedUpdateCloud(lesson.LevelId);
  return lesson.Exam2 == cloud.Exam2 && RaiseTo(lesson.Star, cloud.Star);
}

void ProgressService::SyncWithCloud(Callback then) {
  StudyDalSpell::GetStudyProgress([then](const ApiModelListInfo<Lesson>& lessons, const std::string& userId) {
    // The learner may have changed while the request was running. Another learner's progress is
    // then dropped, and `then` receives false.
    const bool isOwn = lessons && userId == MembershipPinYin.UserId();
    if (isOwn) {
      ProgressService& progress = getInstance();
      progress.CompareCloudProgress(lessons.Data);
      if (progress.GetTotalProgress() == 0) progress.SetTotalProgress(lessons.Data);
    }
    if (then) then(isOwn);
  });
}

DESCRIBE(ProgressService, Function(getInstance), Method(CompleteGame), Method(StudyingLevel),
         Method(GetTotalProgress), Method(UpdateProgressForLevel), Method(UpdateProgressForIndex));

}  // namespace sprout
