#pragma once
// A question as it is printed: on the graded paper, or on a page of the review of mistakes.
#include <optional>

#include "pinyin/papers/Question.h"
#include "pinyin/papers/grading/Grade.h"

namespace sprout {

class GradeQuestion : public Question {
 public:
  static GradeQuestion* Create(SharedQuestion question, int randomIndex, bool forReview, Object* parent);

  // Grades the child's answers, adds the points to the score and shows title, answers and marks.
  Verdict InitAboutGrade();
  // Shows the child's answers as they were marked, or the true ones. Of Link and Classify questions
  // only one sub-question is shown; without an index all are.
  void InitSubQuestionByIndex(std::optional<int> subIndex, bool isTrueAnswer);

 protected:
  struct View {
    Answers answers;
    std::vector<const SubQuestionInformation*> subQuestions;
    std::optional<Verdict> verdict;  // none in the review
    bool isTrueAnswer = false;
  };
  virtual void InitGradeQuestion(const View& view) = 0;
  virtual void Prepare() {}  // before the sub-questions are listed

 private:
  void UpdateGradeQuestionTittle();
  View LoadAnswer(bool isTrueAnswer, std::optional<int> subQuestionIndex = {});
};

}  // namespace sprout
