#pragma once
// The rules of the word training: 120 levels of ten characters each, in the dictionary's order.
#include <span>

#include "literacy_games/training/ChineseTrainingDal.h"

namespace sprout::TrainingRules {

using Characters = std::vector<ChineseDictionaryInfo>;
inline constexpr int Levels = 120, WordsPerLevel = 10, Choices = 4;

struct Group {
  int firstLevel, levels;
};
inline constexpr Group Groups[] = {{1, 20}, {21, 40}, {61, 60}};
int GroupOf(int level);  // from 0; the last one for what lies behind it

// Results are found by their level, so that a lost one shifts nothing.
const TrainData* ResultOf(std::span<const TrainData> results, int level);
int NextLevel(std::span<const TrainData> results);  // behind the highest one that was played
std::set<int> StarredLevels(std::span<const TrainData> results);

// The asked character and three others of the level, in any order; fewer when the level has no more.
Characters DrawChoices(const Characters& datas, const ChineseDictionaryInfo& asked, int level);
TrainProgress ResultOfPlay(int level, int starBefore, const Characters& datas,
                           const std::set<int>& rightWordIds);

}  // namespace sprout::TrainingRules
