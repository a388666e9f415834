#pragma once
// The consequences of a sentence's score.
#include <cstdlib>
#include <string>

namespace sprout::FollowTalk {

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

// The device's answer when nobody has spoken.
inline bool IsSilence(const std::string& answer) { return answer == "0+silence"; }

struct Outcome {
  bool isRight = false, triesAgain = false;
  int gold = 0;  // none for silence, which ends without a word
  bool operator==(const Outcome&) const = default;
};

// `hasSpoken` is about all tries of the sentence.
inline Outcome OutcomeOf(double score, int wrongAnswers, bool hasSpoken) {
  if (score > 40) return {.isRight = true, .gold = wrongAnswers == 0 ? 3 : 2};
  if (wrongAnswers < MostRetries) return {.triesAgain = true};
  return {.gold = hasSpoken ? 1 : 0};
}

}  // namespace sprout::FollowTalk
