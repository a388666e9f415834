#pragma once
// The rules of follow-talk: what happens after a sentence was scored.
#include <cstdlib>
#include <string>

namespace sprout::FollowTalk {

inline constexpr int MostRetries = 2;

// Reads the score from the device's reply, such as "85.5+details". Any other text counts as 0.
inline double ScoreOf(const std::string& answer) {
  const size_t plus = answer.find('+');
  if (plus == answer.npos) return 0;
  char* end = nullptr;
  const std::string number = answer.substr(0, plus);
  const double score = std::strtod(number.c_str(), &end);
  return *end == '\0' ? score : 0;
}

// Tells whether the device reports that nobody has spoken.
inline bool IsSilence(const std::string& answer) { return answer == "0+silence"; }

struct Outcome {
  bool isRight = false, triesAgain = false;
  int gold = 0;  // 0 if the child stayed silent in all tries
  bool operator==(const Outcome&) const = default;
};

// `hasSpoken` tells whether the child said something in any try for this sentence.
inline Outcome OutcomeOf(double score, int wrongAnswers, bool hasSpoken) {
  if (score > 40) return {.isRight = true, .gold = wrongAnswers == 0 ? 3 : 2};
  if (wrongAnswers < MostRetries) return {.triesAgain = true};
  return {.gold = hasSpoken ? 1 : 0};
}

}  // namespace sprout::FollowTalk
