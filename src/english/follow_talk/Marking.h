#pragma once
// The rules of the speaking exercise: whether an answer is right, whether the child tries again, and how many
// coins it gets.
#include <string>

#include "english/speech/SpokenAnswer.h"

namespace sprout::FollowTalk {

inline constexpr int MostRetries = 2;

// Returns whether the device reports that the child has said nothing.
inline bool IsSilence(const std::string& answer) { return answer == "0+silence"; }

struct Outcome {
  bool isRight = false, triesAgain = false;
  int gold = 0;  // the coins for the sentence; 0 if the child has said nothing in all tries
  bool operator==(const Outcome&) const = default;
};

// Decides what follows an answer. `hasSpoken` is true if the child has said something in at least one try for
// this sentence.
inline Outcome OutcomeOf(float score, int wrongAnswers, bool hasSpoken) {
  if (SpokenAnswer::IsRight(score)) return {.isRight = true, .gold = wrongAnswers == 0 ? 3 : 2};
  if (wrongAnswers < MostRetries) return {.triesAgain = true};
  return {.gold = hasSpoken ? 1 : 0};
}

}  // namespace sprout::FollowTalk
