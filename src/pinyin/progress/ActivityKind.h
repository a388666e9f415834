#pragma once
// Describes pinyin's four activities (writing, reading aloud, spelling and tests), for code that handles
// all of them alike.
#include <span>

#include "accounts/StudyProgressInfoPinYin.h"
#include "pinyin/downloads/PinyinPackages.h"
#include "pinyin/lessons/LessonService.h"

namespace sprout {

struct ActivityKind {
  static std::span<const ActivityKind> All();
  static const ActivityKind* Of(LevelResTypeSpell type);  // null if that package holds no activity

  LevelResTypeSpell type;
  float StudyProgressInfoPinYin::* first;
  float StudyProgressInfoPinYin::* second;
  const LessonService::Activities LessonService::* list;

  const LessonService::Activities& Table() const { return LessonService::getInstance().*list; }
};

}  // namespace sprout
