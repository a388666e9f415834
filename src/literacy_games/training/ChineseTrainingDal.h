#pragma once
// Server calls for the results of the word training, which TrainingService stores. The calls continue if the
// screen is closed.
#include <functional>
#include <optional>
#include <set>
#include <string>
#include <vector>

#include "engine/core/Value.h"
#include "progress/characters/ChineseDictionaryInfo.h"

namespace sprout {

// a character's result in the last round of its level
enum TrainStatus { TrainNone, TrainWrong, TrainRight };
// a level's result; the star is earned by ten right answers
enum TrainStar { NeverPlayed, WithoutStar, WithStar };

struct TrainWord {
  int wordId = 0, status = TrainNone;
  bool operator==(const TrainWord&) const = default;
};
using TrainWordModel = TrainWord;

// A level's result, as the server sends it.
struct TrainData {
  std::string uid;
  int levelId = 0, star = NeverPlayed;
  std::optional<std::vector<TrainWord>> words;
  void JsonMap(const Value& data);
  bool operator==(const TrainData&) const = default;
};

// A level's result, as it is sent to the server.
struct TrainProgress {
  int levelId = 0, starStatus = WithoutStar;
  std::vector<TrainWordModel> wordData;
};

// The selected level; the list sets it and the game reads it.
namespace TrainItemData {
inline int level = 0, star = NeverPlayed;
inline std::vector<ChineseDictionaryInfo> datas;
inline std::set<int> starredLevels;  // all levels with a star, needed when the game goes on to the next level
}  // namespace TrainItemData

namespace ChineseTrainingDal {
void GetTrainingUserList(std::function<void(bool ok, std::vector<TrainData> list)> callback);
void UpdateProgress(const TrainProgress& progress, std::function<void(bool ok)> callback = {});
}  // namespace ChineseTrainingDal

}  // namespace sprout
