#pragma once
// A question with its answers on the grade screen. It belongs either to the graded test or to the review of
// the mistakes.
#include <optional>

#include "pinyin/papers/Question.h"
#include "pinyin/papers/grading/Grade.h"

namespace sprout {

class GradeQuestion : public Question {
 public:
  static GradeQuestion* Create(SharedQuestion question, int randomIndex, bool forReview, Object* parent);

  // Grades the child's answers and adds their points to the score. Then shows the question's title and the
  // marked answers.
  Verdict InitAboutGrade();
  // Shows the correct answers if `isTrueAnswer` is true, otherwise the child's answers with marks for right
  // and wrong. In Link and Classify questions, `subIndex` chooses the part of the question to show; if it is
  // empty, all parts are shown.
  void InitSubQuestionByIndex(std::optional<int> subIndex, bool isTrueAnswer);

 protected:
  struct View {
    Answers answers;
    std::vector<const SubQuestionInformation*> subQuestions;
    // The points and mistakes of the question. Empty in the review of the mistakes.
    std::optional<Verdict> verdict;
    bool isTrueAnswer = false;
  };
  virtual void InitGradeQuestion(const View& view) = 0;
  virtual void Prepare() {}  // called before InitGradeQuestion; may reorder the parts of the question

 private:
  void UpdateGradeQuestionTittle();
  View LoadAnswer(bool isTrueAnswer, std::optional<int> subQuestionIndex = {});
};

}  // namespace sprout
