/*
 * Parses the configuration text and deals one `CardTurn` per question, rejecting counts that don't
 * match the total.
 */
#include "literacy_games/test_levels/CardTurns.h"

#include <sstream>

#include "engine/core/Clock.h"

namespace sprout {

std::optional<std::vector<CardTurn>> DealCardTurns(std::string_view configuration) {
  std::istringstream text{std::string(configuration)};
  int totalNumber = 0;
  char mark = 0;
  std::string ciStr;
  if (!(text >> totalNumber >> mark) || mark != '|' || !std::getline(text, ciStr, '|')) return std::nullopt;

  std::array targets{0, 1, 2, 3, 4};
  // Shuffled once and then repeated; a new shuffle every five turns could ask for the same word
  // twice running.
  Chance::Shuffle(targets);
  std::vector<CardTurn> turns;
  for (int count = 0, hides = 0; text >> count >> mark >> hides; text >> mark) {
    if (count < 1 || count > CardTurn::Cards) return std::nullopt;
    // Adds up over the groups: "5-0,5-1" gives 5, then 10.
    const int groupEnd = int(turns.size()) + count;
    while (std::ssize(turns) < groupEnd) {
      turns.push_back({{1, 2, 3, 4, 5}, targets[turns.size() % CardTurn::Cards], groupEnd, hides == 1});
      Chance::Shuffle(turns.back().layout);
    }
  }
  if (turns.empty() || std::ssize(turns) != totalNumber) return std::nullopt;
  return turns;
}

}  // namespace sprout
