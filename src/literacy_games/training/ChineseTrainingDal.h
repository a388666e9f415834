#pragma once
// The results of the word training at the server; TrainingService keeps them. The calls outlive the screen
// that makes them.
#include <functional>
#include <optional>
#include <set>
#include <string>
#include <vector>

#include "engine/core/Value.h"
#include "progress/characters/ChineseDictionaryInfo.h"

namespace sprout {

enum TrainStatus { TrainNone, TrainWrong, TrainRight };  // of a character, in the last play of its level
enum TrainStar { NeverPlayed, WithoutStar, WithStar };   // of a level: the star is for ten right answers

struct TrainWord {
  int wordId = 0, status = TrainNone;
  bool operator==(const TrainWord&) const = default;
};
using TrainWordModel = TrainWord;

// A level's result as the server has it.
struct TrainData {
  std::string uid;
  int levelId = 0, star = NeverPlayed;
  std::optional<std::vector<TrainWord>> words;
  void JsonMap(const Value& data);
  bool operator==(const TrainData&) const = default;
};

// And as it is sent.
struct TrainProgress {
  int levelId = 0, starStatus = WithoutStar;
  std::vector<TrainWordModel> wordData;
};

// The chosen level, handed from the list to the game.
namespace TrainItemData {
inline int level = 0, star = NeverPlayed;
inline std::vector<ChineseDictionaryInfo> datas;
inline std::set<int> starredLevels;  // for the levels that the game goes on to
}  // namespace TrainItemData

namespace ChineseTrainingDal {
void GetTrainingUserList(std::function<void(bool ok, std::vector<TrainData> list)> callback);
void UpdateProgress(const TrainProgress& progress, std::function<void(bool ok)> callback = {});
}  // namespace ChineseTrainingDal

}  // namespace sprout
