/*
 * Works out the rules of the training from the values it is given: which level comes next, which
 * choices a question offers and what result a play gives. It keeps no state of its own, and only
 * DrawChoices depends on chance.
 */
#include "literacy_games/training/TrainingRules.h"

#include "engine/core/Clock.h"

namespace sprout::TrainingRules {

int GroupOf(int level) { return level < Groups[1].firstLevel ? 0 : level < Groups[2].firstLevel ? 1 : 2; }

const TrainData* ResultOf(std::span<const TrainData> results, int level) {
  auto found = std::ranges::find(results, level, &TrainData::levelId);
  return found == results.end() ? nullptr : &*found;
}

// Counts from the highest level played, not from the first gap: results for levels 1, 2 and 5 give
// 6. No results give 1, and a result for the last level gives Levels + 1.
int NextLevel(std::span<const TrainData> results) {
  int highest = 0;
  for (const TrainData& result : results)
    if (result.levelId <= Levels) highest = std::max(highest, result.levelId);
  return highest + 1;
}

std::set<int> StarredLevels(std::span<const TrainData> results) {
  std::set<int> levels;
  for (const TrainData& result : results)
    if (result.star == WithStar) levels.insert(result.levelId);
  return levels;
}

Characters DrawChoices(const Characters& datas, const ChineseDictionaryInfo& asked, int level) {
  auto soundsLikeMu = [level](const std::string& word) {
    return level == 2 && (word == "木" || word == "目");
  };
  // The asked character goes in first, so it can't be crowded out. Its copy in `others` is then
  // dropped as a clash.
  Characters others = datas, choices{asked};
  Chance::Shuffle(others);
  for (const ChineseDictionaryInfo& other : others) {
    const bool clashes = std::ranges::any_of(choices, [&](const ChineseDictionaryInfo& chosen) {
      return chosen.word == other.word || (soundsLikeMu(chosen.word) && soundsLikeMu(other.word));
    });
    if (!clashes && choices.size() < Choices) choices.push_back(other);
  }
  Chance::Shuffle(choices);
  return choices;
}

TrainProgress ResultOfPlay(int level, int starBefore, const Characters& datas,
                           const std::set<int>& rightWordIds) {
  // A star once won is kept: 9 right answers out of 10 give WithStar only if starBefore is
  // WithStar. The statuses of the characters, however, come from this play alone.
  const bool hasStar = starBefore == WithStar || rightWordIds.size() == datas.size();
  TrainProgress progress{.levelId = level, .starStatus = hasStar ? WithStar : WithoutStar};
  for (const ChineseDictionaryInfo& data : datas)
    progress.wordData.push_back({data.wordId, rightWordIds.contains(data.wordId) ? TrainRight : TrainWrong});
  return progress;
}

}  // namespace sprout::TrainingRules
