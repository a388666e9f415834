#pragma once
// The rules by which answers to the seven types of question earn points.
#include <vector>

#include "pinyin/papers/Answer.h"

namespace sprout {

using Answers = std::vector<Answer*>;
Answers AnswersTo(std::vector<Answer>& all, int questionIndex);
Answers AnswersAt(const Answers& answers, int subQuestionIndex);

struct Verdict {
  int points = 0;
  bool isRight = true;
  std::vector<int> wrongSubQuestions;  // of Link and Classify questions, which are reviewed one by one
};

// Also marks the given answers, except those of Link, Sort and Select questions. The question's points are
// earned by each blank (Choice, Supplement), card (Classify) or line (Link), or once by the whole (the
// others).
Verdict ComputeGrade(const QuestionInformation& question, const Answers& truth, const Answers& given);

}  // namespace sprout
