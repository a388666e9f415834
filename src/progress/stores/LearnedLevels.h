#pragma once
// The rules of literacy levels: which of them count as learned, and which one comes next. Levels stand in
// units of six: five that teach a character each, and a test.
#include <span>
#include <unordered_set>
#include <vector>

#include "platform/LessonState.h"

namespace sprout {

inline constexpr int LevelsInUnit = 6;
inline bool IsTestLevel(int levelId) { return levelId % LevelsInUnit == 0; }

class LearnedLevels {
 public:
  // Levels that were done, and those whose characters the learner knew already. Five known ones in a unit,
  // one after another, take their test along.
  LearnedLevels(std::span<const int> done, std::vector<int> skipped);

  const std::vector<int>& InOrder() const { return levels; }
  bool Has(int levelId) const { return known.contains(levelId); }
  int Next() const;  // never a test; the number of all levels once there is nothing left

 private:
  void Add(int levelId);
  std::vector<int> levels;
  std::unordered_set<int> known;
};

}  // namespace sprout
