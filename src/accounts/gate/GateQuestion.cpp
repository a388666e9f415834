#include "accounts/gate/GateQuestion.h"

#include "engine/core/Clock.h"

namespace sprout {

static int Draw(GateKind kind) { return kind == GateKind::Spell ? Chance::Int(1, 10) : Chance::Int(4, 9); }

GateQuestion::GateQuestion(GateKind kind) : a(Draw(kind)), b(GetNum2(a, kind)) {}

int GateQuestion::GetNum2(int num1, GateKind kind) {
  int num2 = Draw(kind);
  while (num1 % 10 != 0 && num1 * num2 % 10 == 0) num2 = Draw(kind);
  return num2;
}

GateQuestion::Judgement GateQuestion::Type(int digit) {
  if (first >= 0) second = digit;
  else first = digit;
  if (Answer() < 10) return digit == Answer() ? Right : Wrong;
  if (second < 0) return first == 0 ? Wrong : Waiting;
  return first * 10 + second == Answer() ? Right : Wrong;
}

std::string GateQuestion::Unit() const {
  const int digit = second >= 0 ? second : Answer() < 10 ? first : -1;
  return digit < 0 ? "" : std::to_string(digit);
}

}  // namespace sprout
