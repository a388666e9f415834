#pragma once
// Stores a learner's results in the literacy sub-app's word training: on the device as soon as a level ends,
// and on the server as soon as it can be reached.
#include "literacy_games/training/ChineseTrainingDal.h"
#include "platform/Singleton.h"
#include "progress/stores/ProgressStore.h"

namespace sprout {

struct TrainResult {
  int LevelId = 0;
  int Game = NeverPlayed;  // the star of the level, a value of TrainStar
  std::vector<TrainWord> Words;
};

struct TrainingApi {
  static constexpr AppType app = AppType::Chinese;
  static void UpdateProgress(const TrainResult& result,
                             std::function<void(const ApiModelInfo<TrainResult>&)> callback);
};

class TrainingService : public Singleton<TrainingService>, public ProgressStore<TrainResult, TrainingApi> {
 public:
  TrainingService();
  std::vector<TrainData> Results() const;
  void Add(const TrainProgress& play);
  // Downloads the server's results and merges them into the stored ones. `then` also runs if the server
  // doesn't answer.
  static void SyncWithCloud(Action then);

 private:
  bool MergeOthers(TrainResult& level, const TrainResult& cloud) override;
};

}  // namespace sprout
