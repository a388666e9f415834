#pragma once
// Decides which literacy levels count as learned, and which one comes next. Levels form units of six: five
// that teach one character each, then a test.
#include <span>
#include <unordered_set>
#include <vector>

#include "platform/LessonState.h"

namespace sprout {

inline constexpr int LevelsInUnit = 6;
inline bool IsTestLevel(int levelId) { return levelId % LevelsInUnit == 0; }

class LearnedLevels {
 public:
  // `done` are completed levels, `skipped` those whose characters the learner knew before the course. If all
  // five characters of a unit were known, its test counts as learned, too.
  LearnedLevels(std::span<const int> done, std::vector<int> skipped);

  const std::vector<int>& InOrder() const { return levels; }
  bool Has(int levelId) const { return known.contains(levelId); }
  int Next() const;  // never a test; the last level's number if everything is learned

 private:
  void Add(int levelId);
  std::vector<int> levels;
  std::unordered_set<int> known;
};

}  // namespace sprout
