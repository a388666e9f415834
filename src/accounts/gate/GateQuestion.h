#pragma once
// A multiplication that a young child cannot solve, for the parental gate. It also judges the digits as they
// are typed.
#include <string>

namespace sprout {

enum class GateKind {
  TwoDigits,  // factors from 4 to 8
  Spell,      // factors from 1 to 9; the product may have only one digit
};

class GateQuestion {
 public:
  enum Judgement { Waiting, Right, Wrong };

  explicit GateQuestion(GateKind kind = GateKind::TwoDigits);  // picks factors whose product doesn't end in 0
  GateQuestion(int a, int b) : a(a), b(b) {}
  static int GetNum2(int num1, GateKind kind = GateKind::TwoDigits);  // picks a second factor for `num1`
  int A() const { return a; }
  int B() const { return b; }
  int Answer() const { return a * b; }
  Judgement Type(int digit);  // a third digit replaces the second one
  std::string Tens() const { return Answer() < 10 || result < 0 ? "" : std::to_string(result); }
  std::string Unit() const;

 private:
  int a = 0, b = 0;
  int result = -1, secondResult = -1;  // the typed digits, -1 if none
};

}  // namespace sprout
