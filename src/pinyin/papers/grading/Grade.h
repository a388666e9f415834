#pragma once
// The rules by which answers to the seven types of test questions earn points.
#include <vector>

#include "pinyin/papers/Answer.h"

namespace sprout {

using Answers = std::vector<Answer*>;
Answers AnswersTo(std::vector<Answer>& all, int questionIndex);
Answers AnswersAt(const Answers& answers, int subQuestionIndex);

struct Verdict {
  int points = 0;
  bool isRight = true;
  // only for Link and Classify questions, whose mistakes are reviewed one by one
  std::vector<int> wrongSubQuestions;
};

// Grades a question. Each right blank (Choice, Supplement), card (Classify) or line (Link) earns the
// question's points; the other types earn them once for the whole question. Also marks each given answer as
// right or wrong, except in Link, Sort and Select questions.
Verdict ComputeGrade(const QuestionInformation& question, const Answers& truth, const Answers& given);

}  // namespace sprout
