#pragma once
// A learner's results in one pinyin lesson, in per cent. Some lessons have the same kind of activity twice,
// such as Spell and Spell2.
#include <string>

#include "engine/core/Value.h"

namespace sprout {

struct StudyProgressInfoPinYin {
  static constexpr int Done = 100;

  std::string UserId;
  int LevelId = 0;
  float Game = 0, Spell = 0, Spell2 = 0, Write = 0, Write2 = 0, Read = 0, Read2 = 0, Exam = 0, Exam2 = 0;
  std::string ExamDate, Exam2Date;  // the days of the best results in the two tests, such as "2026-05-01"
  int Star = 0;

  using Lesson = StudyProgressInfoPinYin;
  // The names of the results in forms that are sent. In replies, "_progress" follows each name.
  static constexpr std::pair<const char*, float Lesson::*> Shares[] = {
      {"game", &Lesson::Game},    {"pin1", &Lesson::Spell},    {"pin2", &Lesson::Spell2},
      {"write1", &Lesson::Write}, {"write2", &Lesson::Write2}, {"read1", &Lesson::Read},
      {"read2", &Lesson::Read2},  {"test1", &Lesson::Exam},    {"test2", &Lesson::Exam2}};
  static constexpr std::pair<const char*, std::string Lesson::*> Dates[] = {
      {"test1_date", &Lesson::ExamDate}, {"test2_date", &Lesson::Exam2Date}};

  void JsonMap(const Value& data);  // reads all results from a reply of the back end
};

}  // namespace sprout
