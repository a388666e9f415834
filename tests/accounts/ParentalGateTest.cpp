/*
 * Checks multiplication questions that are answered digit by digit, both the range of the drawn
 * numbers and the judgement after typing.
 */
#include "accounts/gate/GateQuestion.h"

#include <gtest/gtest.h>

namespace sprout {
namespace {

TEST(GateQuestion, NeverHasZeroAsItsAnswer) {
  // Questions without given factors vary, so many are drawn to cover the range.
  for (int i = 0; i < 500; ++i) {
    GateQuestion hard, spell(GateKind::Spell);
    EXPECT_GE(hard.Answer(), 16);
    EXPECT_NE(hard.Answer() % 10, 0);
    EXPECT_NE(spell.Answer() % 10, 0);
  }
}

TEST(GateQuestion, ChecksDigitsAsTheyAreTyped) {
  // For 7 * 8 = 56, a repeated 5 is ignored and 6 then completes the answer, while a leading 0 is
  // wrong at once. For 1 * 3 the only digit goes to the unit and the tens stay empty.
  const struct {
    int a, b;
    std::vector<int> typed;
    GateQuestion::Judgement last;
    std::string tens, unit;
  } cases[] = {
      {7, 8, {5}, GateQuestion::Waiting, "5", ""},   {7, 8, {5, 6}, GateQuestion::Right, "5", "6"},
      {7, 8, {6, 5}, GateQuestion::Wrong, "6", "5"}, {7, 8, {5, 5, 6}, GateQuestion::Right, "5", "6"},
      {7, 8, {0}, GateQuestion::Wrong, "0", ""},     {1, 3, {3}, GateQuestion::Right, "", "3"},
      {1, 3, {4}, GateQuestion::Wrong, "", "4"},
  };
  for (auto& [a, b, typed, last, tens, unit] : cases) {
    GateQuestion question(a, b);
    GateQuestion::Judgement judgement{};
    for (int digit : typed) judgement = question.Type(digit);
    EXPECT_EQ(judgement, last) << a << b << typed.size();
    EXPECT_EQ(question.Tens() + "|" + question.Unit(), tens + "|" + unit);
  }
}

}  // namespace
}  // namespace sprout
