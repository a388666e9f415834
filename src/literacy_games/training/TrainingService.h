#pragma once
// A learner's results in the word training. They are kept like the levels of a course: on the device as soon
// as a level ends, and at the server as soon as that can be reached.
#include "literacy_games/training/ChineseTrainingDal.h"
#include "platform/Singleton.h"
#include "progress/stores/ProgressStore.h"

namespace sprout {

struct TrainResult {
  int LevelId = 0;
  int Game = NeverPlayed;  // a TrainStar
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
  static void SyncWithCloud(Action then);  // merges the server's results, if it answers

 private:
  bool MergeOthers(TrainResult& level, const TrainResult& cloud) override;
};

}  // namespace sprout
