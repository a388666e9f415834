#pragma once
// Creates the turns of a card game from its configuration: "10|x|5-0,5-1" means ten turns in two groups of
// five; the speaker is hidden after each turn of the second group.
#include <array>
#include <optional>
#include <string_view>
#include <vector>

namespace sprout {

struct CardTurn {
  static constexpr int Cards = 5;
  std::array<int, Cards> layout;  // for each slot, the number of its word, from 1
  int target = 0;                 // index of the word that the child must find
  int groupEnd = 0;               // number of turns up to the end of this turn's group
  bool hidesSpeaker = false;
};

// Shuffles the turns so that five consecutive turns ask for each word once. Empty if the configuration is
// invalid.
std::optional<std::vector<CardTurn>> DealCardTurns(std::string_view configuration);

}  // namespace sprout
