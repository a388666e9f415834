#pragma once
// Finds out which literacy levels count as learned, and which level comes next. Six levels form a unit: five
// that teach one character each, and a test.
#include <span>
#include <unordered_set>
#include <vector>

#include "platform/LessonState.h"

namespace sprout {

inline constexpr int LevelsInUnit = 6;
inline bool IsTestLevel(int levelId) { return levelId % LevelsInUnit == 0; }

class LearnedLevels {
 public:
  // `done` has the completed levels, and `skipped` the levels whose character the learner knew before the
  // course. If the learner knew all five characters of a unit, its test counts as learned, too.
  LearnedLevels(std::span<const int> done, std::vector<int> skipped);

  const std::vector<int>& InOrder() const { return levels; }
  bool Has(int levelId) const { return known.contains(levelId); }
  // Returns the next level to learn, which is never a test. If all levels are learned, it is the last one.
  int Next() const;

 private:
  void Add(int levelId);
  std::vector<int> levels;
  std::unordered_set<int> known;
};

}  // namespace sprout
