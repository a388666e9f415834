#pragma once
// The rules of the word training: 120 levels with ten characters each, in the order of the dictionary.
#include <span>

#include "literacy_games/training/ChineseTrainingDal.h"

namespace sprout::TrainingRules {

using Characters = std::vector<ChineseDictionaryInfo>;
inline constexpr int Levels = 120, WordsPerLevel = 10, Choices = 4;

struct Group {
  int firstLevel, levels;
};
inline constexpr Group Groups[] = {{1, 20}, {21, 40}, {61, 60}};
int GroupOf(int level);  // index of the level's group; levels beyond the last group count to it

// Finds a result by its level number, since the list can have gaps.
const TrainData* ResultOf(std::span<const TrainData> results, int level);
int NextLevel(std::span<const TrainData> results);  // the level after the highest one that was played
std::set<int> StarredLevels(std::span<const TrainData> results);

// Shuffles the asked character with three others of the level; fewer if the level has too few.
Characters DrawChoices(const Characters& datas, const ChineseDictionaryInfo& asked, int level);
TrainProgress ResultOfPlay(int level, int starBefore, const Characters& datas,
                           const std::set<int>& rightWordIds);

}  // namespace sprout::TrainingRules
