#pragma once
// Decides where the mascot stands on the English home screen: beside the activity that the child should do
// next.
#include "english/progress/EnglishStudyProgressService.h"

namespace sprout {

struct LessonMarker {
  int lesson = 1;
  EnglishStudyType activity = EnglishStudyType::Game;
  bool isCurrentStudy = false;  // true if the child has begun the lesson but not finished it
  // true if the child has finished all activities of a lesson; the mascot then stands at the next lesson
  bool followsFinished = false;
};

inline LessonMarker MarkerOf(const EnglishStudyProgressService& progress) {
  const int level = progress.StudyingLevel();
  const EnglishStudyProgressInfo current = progress.GetCurrentStudy();
  const EnglishStudyProgressInfo* record = level == 1 ? &current : progress.GetProgress(level - 1);
  if (!record) return {};
  LessonMarker marker{.lesson = record->LevelId, .isCurrentStudy = current.LevelId == record->LevelId};
  if (record->Game == 1 && record->Assessment == 0) marker.activity = EnglishStudyType::Assessment;
  else if (record->Game == 1 && record->Spell == 0) marker.activity = EnglishStudyType::Spell;
  else if (record->Game == 1 && record->Book == 0) marker.activity = EnglishStudyType::Book;
  marker.followsFinished = record->IsStudied() && record->Spell == 1;
  if (marker.followsFinished) marker.lesson = std::min(marker.lesson + 1, EnglishLessonCount);
  return marker;
}

}  // namespace sprout
