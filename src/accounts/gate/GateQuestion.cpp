/*
 * Draws the two factors and judges the answer digit by digit as it is typed.
 */
#include "accounts/gate/GateQuestion.h"

#include "engine/core/Clock.h"

namespace sprout {

static int Draw(GateKind kind) { return kind == GateKind::Spell ? Chance::Int(1, 10) : Chance::Int(4, 9); }

GateQuestion::GateQuestion(GateKind kind) : a(Draw(kind)), b(GetNum2(a, kind)) {}

// Redraws while the product ends in 0: for 5, a 4 is rejected (20) and a 7 is kept (35). A
// multiple of ten skips the loop, which could never end for it.
int GateQuestion::GetNum2(int num1, GateKind kind) {
  int num2 = Draw(kind);
  while (num1 % 10 != 0 && num1 * num2 % 10 == 0) num2 = Draw(kind);
  return num2;
}

GateQuestion::Judgement GateQuestion::Type(int digit) {
  if (result >= 0) secondResult = digit;
  else result = digit;
  if (Answer() < 10) return digit == Answer() ? Right : Wrong;
  // No two-digit answer starts with 0, so that digit fails at once.
  if (secondResult < 0) return result == 0 ? Wrong : Waiting;
  return result * 10 + secondResult == Answer() ? Right : Wrong;
}

std::string GateQuestion::Unit() const {
  const int digit = secondResult >= 0 ? secondResult : Answer() < 10 ? result : -1;
  return digit < 0 ? "" : std::to_string(digit);
}

}  // namespace sprout
