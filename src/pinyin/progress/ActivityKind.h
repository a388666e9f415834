#pragma once
// Writing, reading aloud, spelling and tests, for code that treats all four alike.
#include <span>

#include "accounts/StudyProgressInfoPinYin.h"
#include "pinyin/downloads/PinyinPackages.h"
#include "pinyin/lessons/LessonService.h"

namespace sprout {

struct ActivityKind {
  static std::span<const ActivityKind> All();
  static const ActivityKind* Of(LevelResTypeSpell type);  // none for what is no activity

  LevelResTypeSpell type;
  float StudyProgressInfoPinYin::* first;
  float StudyProgressInfoPinYin::* second;
  const LessonService::Activities LessonService::* list;

  const LessonService::Activities& Table() const { return LessonService::getInstance().*list; }
};

}  // namespace sprout
