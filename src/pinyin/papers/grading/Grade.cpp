/*
 * Turns the child's answers to a question into points, a result of right or wrong, and a list of
 * wrong parts. ComputeGrade lets CountUnits choose the function for the question's type, and
 * multiplies the units that come back. Most comparisons pair the given answers with the correct
 * ones by the index of the part, through AnswersAt. The answer lists hold pointers to the caller's
 * answers, so marks set during grading stay on those answers and can be read when they are shown
 * later.
 */
#include "pinyin/papers/grading/Grade.h"

namespace sprout {
namespace {

bool SameText(const Answer* a, const Answer* b) { return a->AnswerString == b->AnswerString; }

// Returns the first answer with the wanted text, or null if there is none. Callers use the null as
// "not found".
Answer* FindText(const Answers& answers, const Answer* wanted) {
  auto found = std::ranges::find_if(answers, [&](const Answer* answer) { return SameText(answer, wanted); });
  return found == answers.end() ? nullptr : *found;
}

// Functions that grade a question. They give one point for each right blank, card or line, or for a question
// that is right as a whole. ComputeGrade then multiplies these points by the question's `gradeNum`.
Verdict Whole(bool isRight) { return {.points = isRight, .isRight = isRight}; }

// One wrong unit makes the whole verdict wrong for good, but the points of the other units remain.
// Right, wrong, right gives 2 points and `isRight` false.
void Count(Verdict& verdict, bool isRight) {
  verdict.points += isRight;
  verdict.isRight = verdict.isRight && isRight;
}

// Compares the lists place by place, so the number and order of the cards must agree. The heights
// are compared, not the texts, and for Sort the part index too. The check for an empty `truth` is
// needed because two empty lists would count as equal.
Verdict GradeSort(const Answers& truth, const Answers& given, bool isSort) {
  return Whole(!truth.empty() && std::ranges::equal(truth, given, [&](const Answer* a, const Answer* b) {
    return a->PointLayer == b->PointLayer && (!isSort || a->SubQuestionIndex == b->SubQuestionIndex);
  }));
}

Verdict GradeChoice(const Answers& truth, const Answers& given) {
  Verdict verdict;
  for (const Answer* wanted : truth) {
    // Only the first answer given for a blank counts. A blank without an answer is counted as
    // wrong, and there is nothing to mark.
    const Answers there = AnswersAt(given, wanted->SubQuestionIndex);
    if (!there.empty()) there[0]->IsPlayerAnswerTrue = SameText(there[0], wanted);
    Count(verdict, !there.empty() && there[0]->IsPlayerAnswerTrue);
  }
  return verdict;
}

// Takes only `isRight` from GradeChoice and drops its points, so two right blanks earn one unit
// and not two. If the numbers of answers differ, GradeChoice does not run and the marks stay as
// they were.
Verdict GradeDoubleChoice(const Answers& truth, const Answers& given) {
  return Whole(!truth.empty() && truth.size() == given.size() && GradeChoice(truth, given).isRight);
}

Verdict GradeSupplement(const QuestionInformation& question, const Answers& truth, const Answers& given) {
  Verdict verdict;
  for (auto& blank : question.subQuestionList) {
    const Answers wanted = AnswersAt(truth, blank.subQuestionIndex),
                  there = AnswersAt(given, blank.subQuestionIndex);
    // A blank that expects nothing and got nothing is skipped. Two empty lists would compare as
    // equal and earn a point.
    if (wanted.empty() && there.empty()) continue;
    // A blank is right only if all its texts agree in the same order, and its answers share one
    // mark. If "a", "o" is wanted and "o", "a" is given, both are marked wrong.
    const bool isRight = std::ranges::equal(wanted, there, SameText);
    for (Answer* answer : there) answer->IsPlayerAnswerTrue = isRight;
    Count(verdict, isRight);
  }
  return verdict;
}

Verdict GradeClassify(const QuestionInformation& question, const Answers& truth, const Answers& given) {
  Verdict verdict;
  for (auto& box : question.subQuestionList) {
    const Answers wanted = AnswersAt(truth, box.subQuestionIndex),
                  there = AnswersAt(given, box.subQuestionIndex);
    // A different number of cards makes the box wrong from the start, but its right cards still
    // earn points. If the box wants "a" and holds "a" and "e", it gives one point and is still
    // listed as wrong.
    Verdict ofBox{.isRight = wanted.size() == there.size()};
    for (const Answer* card : wanted) {
      Answer* found = FindText(there, card);
      if (found) found->IsPlayerAnswerTrue = true;
      Count(ofBox, found);
    }
    verdict.points += ofBox.points;
    if (!ofBox.isRight) verdict.wrongSubQuestions.push_back(box.subQuestionIndex);
  }
  verdict.isRight = verdict.wrongSubQuestions.empty();
  return verdict;
}

Verdict GradeLink(const Answers& truth, const Answers& given) {
  Verdict verdict;
  for (const Answer* wanted : truth) {
    // A line is right if the answer given for the same part has the wanted text. The answers get
    // no marks here, so the screen has to rely on `wrongSubQuestions`.
    const bool isRight = FindText(AnswersAt(given, wanted->SubQuestionIndex), wanted);
    Count(verdict, isRight);
    if (!isRight) verdict.wrongSubQuestions.push_back(wanted->SubQuestionIndex);
  }
  return verdict;
}

Verdict CountUnits(const QuestionInformation& question, const Answers& truth, const Answers& given) {
  switch (question.questionType) {
    case QuestionType::Sort:
    case QuestionType::Select:
      return GradeSort(truth, given, question.questionType == QuestionType::Sort);
    case QuestionType::Link:
      return GradeLink(truth, given);
    case QuestionType::Supplement:
      return GradeSupplement(question, truth, given);
    case QuestionType::Classify:
      return GradeClassify(question, truth, given);
    case QuestionType::Choice:
      return GradeChoice(truth, given);
    case QuestionType::DoubleChoice:
      return GradeDoubleChoice(truth, given);
  }
  return {};
}

}  // namespace

// The pointers lead into `all`, so they are valid only as long as that vector does not grow or
// move its elements.
Answers AnswersTo(std::vector<Answer>& all, int questionIndex) {
  Answers found;
  for (Answer& answer : all)
    if (answer.QuestionIndex == questionIndex) found.push_back(&answer);
  return found;
}

// Copies the list of pointers and thins out the copy. The order stays the same, and the answers
// themselves are shared with the input.
Answers AnswersAt(const Answers& answers, int subQuestionIndex) {
  Answers found = answers;
  std::erase_if(found, [&](const Answer* answer) { return answer->SubQuestionIndex != subQuestionIndex; });
  return found;
}

Verdict ComputeGrade(const QuestionInformation& question, const Answers& truth, const Answers& given) {
  Verdict verdict = CountUnits(question, truth, given);
  // Three right blanks in a question with a `gradeNum` of 2 give 6 points. The result of right or
  // wrong is not touched.
  verdict.points *= question.gradeNum;
  return verdict;
}

}  // namespace sprout
