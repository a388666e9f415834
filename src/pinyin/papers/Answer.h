#pragma once
// Answers to the questions of a pinyin test paper, and the store that carries them to the grade screen.
#include <string>
#include <vector>

#include "pinyin/papers/TestInformation.h"

namespace sprout {

enum class PointLayer { None, Top, TopLine, Center, BottomLine, Bottom };  // of the four-line grid

// A true answer, or one that the child gave.
struct Answer {
  int QuestionIndex = 0, SubQuestionIndex = 0;
  sprout::QuestionType QuestionType = QuestionType::Sort;
  int SortIndex = -1;
  std::string AnswerString;
  sprout::PointLayer PointLayer = PointLayer::Center;
  bool IsPlayerAnswerTrue = false;  // grading sets it

  void Show() const;  // in the log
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
