/*
 * Keeps the word training's results, one record per level, and exchanges them with the server.
 * `Add` writes a finished play into the record and saves it before the upload starts, so a failed
 * upload doesn't lose it. Uploads leave through `TrainingApi`; downloads enter through
 * `SyncWithCloud`, whose merge calls `MergeOthers` for what the profile's `merged` list doesn't
 * cover.
 */
#include "literacy_games/training/TrainingService.h"

namespace sprout {

DESCRIBE(TrainResult, Field(LevelId), Field(Game), Field(Words));

namespace {
constexpr TrainingApi Api;
const ProgressProfile<TrainResult, TrainingApi> Profile{
    .fileName = "WordTraining", .merged = {&TrainResult::Game}, .api = Api, .done = WithStar};
}  // namespace

void TrainingApi::UpdateProgress(const TrainResult& result,
                                 std::function<void(const ApiModelInfo<TrainResult>&)> callback) {
  // The DAL reports only success or failure, so this builds the reply that the store expects: code
  // 0 or −1, with the sent result.
  ChineseTrainingDal::UpdateProgress(
      {result.LevelId, result.Game, result.Words},
      [result, callback = std::move(callback)](bool ok) { callback({{.Code = ok ? 0 : -1}, result}); });
}

TrainingService::TrainingService() : ProgressStore(Profile) {}

std::vector<TrainData> TrainingService::Results() const {
  std::vector<TrainData> results;
  for (const TrainResult& level : *records)
    results.push_back({.levelId = level.LevelId, .star = level.Game, .words = level.Words});
  return results;
}

void TrainingService::Add(const TrainProgress& play) {
  TrainResult& level = RecordOf(play.levelId);
  // The star can only rise, but the words are replaced, so they describe the latest play even if
  // an earlier one earned the higher star.
  RaiseTo(level.Game, play.starStatus);
  level.Words = play.wordData;
  SaveConfig();
  AddNeedUpdateCloud(play.levelId);
  UpdateCloudProgress();
}

// Takes the server's results for the single characters of a level, unless this device has a newer result of
// the level that wasn't sent yet.
bool TrainingService::MergeOthers(TrainResult& level, const TrainResult& cloud) {
  // Equal words count as no change, hence false for them too.
  if (unsent.Has(level.LevelId) || cloud.Words == level.Words) return false;
  level.Words = cloud.Words;
  return true;
}

void TrainingService::SyncWithCloud(Action then) {
  ChineseTrainingDal::GetTrainingUserList([then = std::move(then), learner = LearnerOf(AppType::Chinese).id](
                                              bool ok, std::vector<TrainData> results) {
    // An answer for a learner who is no longer logged in is dropped, and `then` doesn't run
    // either.
    if (learner != LearnerOf(AppType::Chinese).id) return;
    std::vector<TrainResult> levels;
    for (const TrainData& result : results)
      levels.push_back({result.levelId, result.star, result.words.value_or(std::vector<TrainWord>())});
    if (ok) getInstance().CompareCloudProgress(std::move(levels));
    then();
  });
}

}  // namespace sprout
