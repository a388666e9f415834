#pragma once
// The turns of a card game, dealt from its configuration: "10|x|5-0,5-1" is ten turns in two groups of five,
// in the second of which the speaker goes after each turn.
#include <array>
#include <optional>
#include <string_view>
#include <vector>

namespace sprout {

struct CardTurn {
  static constexpr int Cards = 5;
  std::array<int, Cards> layout;  // the word in each slot, from 1
  int target = 0;                 // the word that is asked for, from 0
  int groupEnd = 0;               // the number of turns up to the end of its group
  bool hidesSpeaker = false;
};

// Any five turns in a row ask for each word once. Nothing when the text is no such configuration.
std::optional<std::vector<CardTurn>> DealCardTurns(std::string_view configuration);

}  // namespace sprout
