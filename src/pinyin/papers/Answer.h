#pragma once
// The answers to the questions of a pinyin test. They are kept here until the grade screen shows them.
#include <string>
#include <vector>

#include "pinyin/papers/TestInformation.h"

namespace sprout {

// the rows of the four-line grid for writing pinyin and the lines between them, from top to bottom
enum class PointLayer { None, Top, TopLine, Center, BottomLine, Bottom };

// An answer to a question: either the correct one or the one that the child gave.
struct Answer {
  int QuestionIndex = 0, SubQuestionIndex = 0;
  sprout::QuestionType QuestionType = QuestionType::Sort;
  int SortIndex = -1;
  std::string AnswerString;
  sprout::PointLayer PointLayer = PointLayer::Center;
  bool IsPlayerAnswerTrue = false;  // true if the child's answer was right; set by the grading

  void Show() const;  // writes the answer to the log file
};

std::string UsedTimeText(double seconds);

class ReadAnswer : public Singleton<ReadAnswer> {
 public:
  void ResetAttribute();
  Answer* GetAnswer(bool isPlayerAnswer, int questionIndex, int smallIndex);
  std::string GetUsedTime();

  std::vector<Answer> TrueAnswer, PlayerAnswer;
  double StartTime = 0;
  int PlayerGrade = 0;
  std::string UsedTime = "0";
};

}  // namespace sprout
