#pragma once
// Creates the questions of the card game in the literacy sub-app's test levels. They are called turns. The
// configuration "10|x|5-0,5-1" means ten turns in two groups of five; in the second group, the loudspeaker
// disappears after each turn. The "x" has no meaning.
#include <array>
#include <optional>
#include <string_view>
#include <vector>

namespace sprout {

struct CardTurn {
  static constexpr int Cards = 5;
  // The number of the word on each of the five cards, from 1.
  std::array<int, Cards> layout;
  int target = 0;    // index of the word that the child must find, from 0
  int groupEnd = 0;  // number of the last turn in this turn's group, from 1
  bool hidesSpeaker = false;
};

// Returns the turns in random order, so that five turns in a row ask for five different words. Returns
// nothing if the configuration is invalid.
std::optional<std::vector<CardTurn>> DealCardTurns(std::string_view configuration);

}  // namespace sprout
