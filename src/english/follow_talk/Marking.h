#pragma once
// The consequences of a sentence's score.
#include <cstdlib>
#include <string>

namespace sprout::FollowTalk {

inline constexpr int MostScorings = 2;  // of a sentence on one day
inline constexpr int MostRetries = 2;

// The device says "85.5+details". Anything else counts as 0.
inline double ScoreOf(const std::string& answer) {
  const size_t plus = answer.find('+');
  if (plus == answer.npos) return 0;
  char* end = nullptr;
  const std::string number = answer.substr(0, plus);
  const double score = std::strtod(number.c_str(), &end);
  return *end == '\0' ? score : 0;
}

struct Outcome {
  bool isRight = false;
  int gold = 0;  // 0: the child tries again
  bool operator==(const Outcome&) const = default;
};

// Once the day's scorings are used up, whoever speaks is praised.
inline constexpr Outcome Unscored{true, 2};

inline Outcome OutcomeOf(double score, int wrongAnswers) {
  if (score > 40) return {true, wrongAnswers == 0 ? 3 : 2};
  return {false, wrongAnswers >= MostRetries ? 1 : 0};
}

}  // namespace sprout::FollowTalk
