#pragma once
// What a learner has done of one pinyin lesson, in per cent. Some lessons have two activities of a kind.
#include <string>

#include "engine/core/Value.h"

namespace sprout {

struct StudyProgressInfoPinYin {
  static constexpr int Done = 100;

  std::string UserId;
  int LevelId = 0;
  float Game = 0, Spell = 0, Spell2 = 0, Write = 0, Write2 = 0, Read = 0, Read2 = 0, Exam = 0, Exam2 = 0;
  std::string ExamDate, Exam2Date;  // of the best results, "2026-05-01"
  int Star = 0;

  void JsonMap(const Value& data);  // from a reply
};

}  // namespace sprout
