#pragma once
// The rules by which the answers in a pinyin test earn points. There are seven types of questions.
#include <vector>

#include "pinyin/papers/Answer.h"

namespace sprout {

using Answers = std::vector<Answer*>;
Answers AnswersTo(std::vector<Answer>& all, int questionIndex);
Answers AnswersAt(const Answers& answers, int subQuestionIndex);

struct Verdict {
  int points = 0;
  bool isRight = true;
  // The parts of the question that were answered wrong. Only filled for Link and Classify questions, in which
  // the child reviews the mistakes one by one.
  std::vector<int> wrongSubQuestions;
};

// Grades a question. Each right blank (Choice, Supplement), card (Classify) or line (Link) earns the
// question's points. Questions of other types earn their points only once, if everything is right. Also marks
// each of the child's answers as right or wrong, except in Link, Sort and Select questions.
Verdict ComputeGrade(const QuestionInformation& question, const Answers& truth, const Answers& given);

}  // namespace sprout
