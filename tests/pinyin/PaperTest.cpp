/*
 * Checks how the questions of a paper are graded, how the time used is worded, where a dragged
 * card comes to rest and which paper files are refused. The grading table holds answers in a short
 * text form, which is turned into answer records before ComputeGrade compares them. That call
 * returns the verdict and also marks the given answers, so both are compared. The other tests call
 * plain functions on values and share no state.
 */
#include <gtest/gtest.h>

#include <sstream>

#include "engine/core/Log.h"
#include "pinyin/papers/grading/Grade.h"
#include "pinyin/papers/widgets/Placing.h"

namespace sprout {
namespace {

using enum QuestionType;

// Answers in a short form, such as "0b 0a 1m": the number of the sub-question, then the text. "^" after an
// answer means that it is in the top row of the four-line writing grid.
std::vector<Answer> AnswersOf(const std::string& written) {
  // The form allows one digit for the sub-question and one byte for the answer, so "0a^" becomes
  // sub-question 0, text "a", top row. A letter such as ü would be cut apart.
  std::vector<Answer> answers;
  std::istringstream words(written);
  for (std::string word; words >> word;)
    answers.push_back({.SubQuestionIndex = word[0] - '0',
                       .AnswerString = word.substr(1, 1),
                       .PointLayer = word.ends_with('^') ? PointLayer::Top : PointLayer::Center});
  return answers;
}

TEST(PaperGrade, FollowsTheRuleOfEachType) {
  struct Case {
    QuestionType type;
    std::string truth, given;
    int points;
    bool isRight;
    std::string marks;  // which of the answers are right
    std::vector<int> wrongSubQuestions = {};
  };
  // With 5 points a unit, Choice and Classify pay for each right answer, Supplement for each
  // sub-question whose answers are in order, and Link for each right pair. DoubleChoice, Sort and
  // Select pay once, for a complete solution. Order and row count in Sort, but order does not in
  // Select. Link, Sort and Select leave the answers unmarked, hence the minus signs even for right
  // ones.
  const std::vector<Case> cases{
      {Choice, "0a 1o", "0a 1o", 10, true, "++"},
      {Choice, "0a 1o", "1o", 5, false, "+"},
      {Choice, "0a 1o", "0e 1o", 5, false, "-+"},
      {DoubleChoice, "0b 1a", "0b 1a", 5, true, "++"},
      {DoubleChoice, "0b 1a", "0b 1o", 0, false, "+-"},
      {DoubleChoice, "0b 1a", "0b", 0, false, "-"},
      {Supplement, "0b 0a 1m 1i", "0a 0b 1m 1i", 5, false, "--++"},
      {Supplement, "0b 0a", "0b 0a", 5, true, "++"},
      {Supplement, "0b 0a", "0b", 0, false, "-"},
      {Classify, "0b 0p 1a", "0b 0p 0a", 10, false, "++-", {0, 1}},
      {Classify, "0b 0p 1a", "0p 0b 1a", 15, true, "+++"},
      {Link, "0a 1o 2e", "0o 1a 2e", 5, false, "---", {0, 1}},
      {Sort, "0a 1o", "0a 1o", 5, true, "--"},
      {Sort, "0a 1o", "1o 0a", 0, false, "--"},
      {Sort, "0a 1o", "0a^ 1o", 0, false, "--"},
      {Sort, "", "", 0, false, ""},
      {Select, "0a 1o", "1o 0a", 5, true, "--"},
      {Select, "0a 1o", "0a", 0, false, "-"},
  };
  for (const Case& c : cases) {
    SCOPED_TRACE(fmt::format("type {}: {} for {}", static_cast<int>(c.type), c.given, c.truth));
    const QuestionInformation question{.questionType = c.type,
                                       .gradeNum = 5,
                                       .subQuestionList = {{.subQuestionIndex = 0}, {.subQuestionIndex = 1}}};
    auto truth = AnswersOf(c.truth), given = AnswersOf(c.given);
    const Verdict verdict = ComputeGrade(question, AnswersTo(truth, 0), AnswersTo(given, 0));
    std::string marks;
    // The marks are set in the given answers themselves, so they can be read only after the
    // grading.
    for (const Answer& answer : given) marks += answer.IsPlayerAnswerTrue ? '+' : '-';
    EXPECT_EQ(verdict.points, c.points);
    EXPECT_EQ(verdict.isRight, c.isRight);
    EXPECT_EQ(marks, c.marks);
    EXPECT_EQ(verdict.wrongSubQuestions, c.wrongSubQuestions);
  }
}

TEST(PaperTime, IsRoundedUp) {
  // Up to an hour, seconds are rounded up: 59.2 becomes 60 and so one minute. From an hour on,
  // minutes are rounded up and seconds left out: 3601 gives one hour and one minute, 7199 gives
  // 120 minutes.
  const std::vector<std::pair<double, std::string>> cases{
      {0.2, "1秒"}, {59.2, "1分"}, {61, "1分1秒"}, {3600, "1小时"}, {3601, "1小时1分"}, {7199, "2小时"}};
  for (auto& [seconds, text] : cases) EXPECT_EQ(UsedTimeText(seconds), text);
}

TEST(PaperPlacing, FindsTheRightBandAndAFreePlace) {
  EXPECT_EQ(WritingGrid::NearestLayer({0, 0.2f}, false), PointLayer::Center);
  // A card exactly between two possible heights in the four-line writing grid goes to the upper one.
  EXPECT_EQ(WritingGrid::NearestLayer({0, -0.225f}, false), PointLayer::Center);
  // The second argument decides whether the top row may be used: the same height gives Top with it
  // and no row without it.
  EXPECT_EQ(WritingGrid::NearestLayer({0, 1.4f}, true), PointLayer::Top);
  EXPECT_EQ(WritingGrid::NearestLayer({0, 1.4f}, false), PointLayer::None);
  EXPECT_EQ(WritingGrid::NearestLayer({4.25f, 0}, true), PointLayer::None);

  const std::vector<Box> others{{0, 0, 1, 1}, {1.5f, 0, 1, 1}};
  // A box begins at its left edge, while the result is the middle of the card. This card lies free
  // from -2 to -1, so it stays and gives -1.5.
  EXPECT_FLOAT_EQ(PushAside({-2, 0, 1, 1}, others, -4, 4), -1.5f);
  // The gap between the two other cards is too narrow for this card.
  EXPECT_NEAR(PushAside({0.4f, 0, 1, 1}, others, -4, 4), -0.5f, 0.05f);
  // With room on the left the card goes to -1, which is nearer than 2.5 and puts its middle at
  // -0.5. A left bound of 0 rules that out, so it moves behind the right card, from 2.5 to 3.5.
  EXPECT_NEAR(PushAside({0.4f, 0, 1, 1}, others, 0, 4), 3, 0.05f);
}

std::string PaperWith(QuestionType type, int cards) {
  std::string list;
  // The braces are single because the list goes into the format call as an argument and is not
  // read as a format itself.
  for (int i = 0; i < cards; ++i) list += i ? ",{}" : "{}";
  return fmt::format(
      R"({{"questionList":[{{"questionType":{},"subQuestionList":[{{}}],"questionWordList":[{}]}}]}})",
      static_cast<int>(type), list);
}

TEST(PaperFile, IsRefusedIfItsQuestionsCannotBeShown) {
  // Three cards are enough for Select and two are not; Classify takes ten but not eleven. No
  // cards, an unknown type, a missing list and broken JSON are refused as well.
  EXPECT_TRUE(ParseTest(PaperWith(Select, 3)));
  EXPECT_TRUE(ParseTest(PaperWith(Classify, 10)));
  for (const std::string& damaged :
       {PaperWith(Select, 2), PaperWith(Classify, 11), PaperWith(Choice, 0), PaperWith(QuestionType{9}, 3),
        std::string("{}"), std::string("{\"quest")})
    EXPECT_FALSE(ParseTest(damaged)) << damaged;
}

}  // namespace
}  // namespace sprout
