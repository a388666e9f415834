#pragma once
// Requests to the server for the learner's results in the literacy sub-app's word training. TrainingService
// stores the results. A request continues if the screen is closed.
#include <functional>
#include <optional>
#include <set>
#include <string>
#include <vector>

#include "engine/core/Value.h"
#include "progress/characters/ChineseDictionaryInfo.h"

namespace sprout {

// How the learner answered for a character when its level was last played.
enum TrainStatus { TrainNone, TrainWrong, TrainRight };
// A level's best result. The star is the reward for ten right answers.
enum TrainStar { NeverPlayed, WithoutStar, WithStar };

struct TrainWord {
  int wordId = 0, status = TrainNone;
  bool operator==(const TrainWord&) const = default;
};
using TrainWordModel = TrainWord;

// The result of a level, as the server sends it.
struct TrainData {
  std::string uid;
  int levelId = 0, star = NeverPlayed;
  std::optional<std::vector<TrainWord>> words;
  void JsonMap(const Value& data);
  bool operator==(const TrainData&) const = default;
};

// The result of a level, as the application sends it to the server.
struct TrainProgress {
  int levelId = 0, starStatus = WithoutStar;
  std::vector<TrainWordModel> wordData;
};

// The level that the child has selected. The list of levels writes it and the game reads it.
namespace TrainItemData {
inline int level = 0, star = NeverPlayed;
inline std::vector<ChineseDictionaryInfo> datas;
// The levels that have a star. The game reads it when it continues with the next level.
inline std::set<int> starredLevels;
}  // namespace TrainItemData

namespace ChineseTrainingDal {
void GetTrainingUserList(std::function<void(bool ok, std::vector<TrainData> list)> callback);
void UpdateProgress(const TrainProgress& progress, std::function<void(bool ok)> callback = {});
}  // namespace ChineseTrainingDal

}  // namespace sprout
