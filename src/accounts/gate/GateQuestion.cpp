#include "accounts/gate/GateQuestion.h"

#include "engine/core/Clock.h"

namespace sprout {

GateQuestion::GateQuestion(GateKind kind) {
  auto draw = [kind] { return kind == GateKind::Spell ? Chance::Int(1, 10) : Chance::Int(4, 9); };
  a = draw();
  do b = draw();
  while (Answer() % 10 == 0);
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
