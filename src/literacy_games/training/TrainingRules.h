#pragma once
// The rules of the literacy sub-app's word training: 120 levels with ten characters each, in dictionary
// order.
#include <span>

#include "literacy_games/training/ChineseTrainingDal.h"

namespace sprout::TrainingRules {

using Characters = std::vector<ChineseDictionaryInfo>;
inline constexpr int Levels = 120, WordsPerLevel = 10, Choices = 4;

struct Group {
  int firstLevel, levels;
};
inline constexpr Group Groups[] = {{1, 20}, {21, 40}, {61, 60}};
// Returns the index of the group to which a level belongs. For numbers above the last level, this is the last
// group.
int GroupOf(int level);

// Finds the result of a level in the list of results; null if the level was never played.
const TrainData* ResultOf(std::span<const TrainData> results, int level);
// Returns the level after the highest one that was played.
int NextLevel(std::span<const TrainData> results);
std::set<int> StarredLevels(std::span<const TrainData> results);

// Returns the choices of a question in random order: the asked character and three others of the level, or
// fewer if the level has too few.
Characters DrawChoices(const Characters& datas, const ChineseDictionaryInfo& asked, int level);
TrainProgress ResultOfPlay(int level, int starBefore, const Characters& datas,
                           const std::set<int>& rightWordIds);

}  // namespace sprout::TrainingRules
