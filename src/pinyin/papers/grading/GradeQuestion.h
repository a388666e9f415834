#pragma once
// A question with its answers on the grade screen, either in the graded test or in the review of mistakes.
#include <optional>

#include "pinyin/papers/Question.h"
#include "pinyin/papers/grading/Grade.h"

namespace sprout {

class GradeQuestion : public Question {
 public:
  static GradeQuestion* Create(SharedQuestion question, int randomIndex, bool forReview, Object* parent);

  // Grades the child's answers, adds the points to the score, and shows the title, the answers and the
  // marks.
  Verdict InitAboutGrade();
  // Shows the child's answers with their marks, or the correct answers. Of Link and Classify questions it
  // shows one sub-question, or all if `subIndex` is empty.
  void InitSubQuestionByIndex(std::optional<int> subIndex, bool isTrueAnswer);

 protected:
  struct View {
    Answers answers;
    std::vector<const SubQuestionInformation*> subQuestions;
    std::optional<Verdict> verdict;  // the result of the grading; empty in the review of mistakes
    bool isTrueAnswer = false;
  };
  virtual void InitGradeQuestion(const View& view) = 0;
  virtual void Prepare() {}  // called before the sub-questions are collected

 private:
  void UpdateGradeQuestionTittle();
  View LoadAnswer(bool isTrueAnswer, std::optional<int> subQuestionIndex = {});
};

}  // namespace sprout
