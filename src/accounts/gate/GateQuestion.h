#pragma once
// The question of the parental gate: a multiplication that a young child can't solve. This class also checks
// the digits of the answer while they are typed.
#include <string>

namespace sprout {

enum class GateKind {
  TwoDigits,  // both factors are from 4 to 8, and the product has two digits
  Spell,      // both factors are from 1 to 9, and the product may have only one digit
};

class GateQuestion {
 public:
  enum Judgement { Waiting, Right, Wrong };

  // Picks two factors whose product doesn't end in 0.
  explicit GateQuestion(GateKind kind = GateKind::TwoDigits);
  GateQuestion(int a, int b) : a(a), b(b) {}
  // Picks a second factor that suits the first one, `num1`.
  static int GetNum2(int num1, GateKind kind = GateKind::TwoDigits);
  int A() const { return a; }
  int B() const { return b; }
  int Answer() const { return a * b; }
  Judgement Type(int digit);  // takes the next digit of the answer; a third one replaces the second
  std::string Tens() const { return Answer() < 10 || result < 0 ? "" : std::to_string(result); }
  std::string Unit() const;

 private:
  int a = 0, b = 0;
  int result = -1, secondResult = -1;  // the two digits that were typed; -1 for a missing one
};

}  // namespace sprout
