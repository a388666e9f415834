#pragma once
// Describes the pinyin sub-app's four kinds of activities (writing, reading aloud, spelling and tests), so
// that one piece of code can handle all of them.
#include <span>

#include "accounts/StudyProgressInfoPinYin.h"
#include "pinyin/downloads/PinyinPackages.h"
#include "pinyin/lessons/LessonService.h"

namespace sprout {

struct ActivityKind {
  static std::span<const ActivityKind> All();
  // Returns which activity the packages of this type contain; null if they contain none.
  static const ActivityKind* Of(LevelResTypeSpell type);

  LevelResTypeSpell type;
  float StudyProgressInfoPinYin::* first;
  float StudyProgressInfoPinYin::* second;
  const LessonService::Activities LessonService::* list;

  const LessonService::Activities& Table() const { return LessonService::getInstance().*list; }
};

}  // namespace sprout
