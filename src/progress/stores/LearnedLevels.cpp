/*
 * Merges completed and skipped levels into one list without repeated ids, completed ones first,
 * and derives the passed tests and the next level from it.
 */
#include "progress/stores/LearnedLevels.h"

#include <algorithm>

namespace sprout {
namespace {
// For a level that teaches, this is its unit's test: 7 to 11 give 12.
int TestOf(int levelId) { return levelId / LevelsInUnit * LevelsInUnit + LevelsInUnit; }
}  // namespace

LearnedLevels::LearnedLevels(std::span<const int> done, std::vector<int> skipped) {
  for (int level : done) Add(level);
  // Sorting puts the levels of a unit side by side, so one counter is enough below.
  std::ranges::sort(skipped);
  const bool mayFillUnit = skipped.size() >= LevelsInUnit - 1;
  int inUnit = 0;
  for (size_t i = 0; i < skipped.size(); ++i) {
    const int level = skipped[i];
    Add(level);
    if (i > 0 && level > TestOf(skipped[i - 1])) inUnit = 0;
    if (!mayFillUnit || IsTestLevel(level) || ++inUnit < LevelsInUnit - 1) continue;
    Add(TestOf(level));
    inUnit = 0;
  }
}

void LearnedLevels::Add(int levelId) {
  if (known.insert(levelId).second) levels.push_back(levelId);
}

int LearnedLevels::Next() const {
  constexpr int Tests = LiteracyLevels / LevelsInUnit;
  const auto testsDone = std::ranges::count_if(
      levels, [](int level) { return level > 0 && level <= LiteracyLevels && IsTestLevel(level); });
  // Counts all tests as done, so open tests alone don't keep the course unfinished.
  const int number = static_cast<int>(levels.size()) + Tests - static_cast<int>(testsDone);
  if (number >= LiteracyLevels) return LiteracyLevels;
  for (int level = 1; level <= LiteracyLevels; ++level)
    if (!IsTestLevel(level) && !Has(level)) return level;
  return 1;
}

}  // namespace sprout
