#include "progress/stores/LevelIdSyncManager.h"

#include <unordered_set>

#include "accounts/AccountClient.h"
#include "accounts/Membership.h"
#include "progress/characters/ChineseDictionaryService.h"
#include "progress/stores/StudyProgressDal.h"
#include "progress/stores/StudyProgressService.h"

namespace sprout {

// Returns the learned levels for whose characters there is no progress. The result is empty if there is no
// progress with any character, because it was probably not loaded yet.
static std::vector<int> LevelsWithoutCharacter() {
  std::unordered_set<int> studied;
  for (auto& character : ChineseDictionaryService::getInstance().GetUserStadyDatas())
    studied.insert(character.levelId);
  std::vector<int> missing;
  for (const StudyProgressInfo& level : StudyProgressService::getInstance().GetList())
    if (level.Game > 0 && !studied.contains(level.LevelId) &&
        StudyProgressService::TaughtCharacter(level.LevelId))
      missing.push_back(level.LevelId);
  return studied.empty() ? std::vector<int>() : missing;
}

void LevelIdSyncManager::ChineseSyncLevel() {
  // It is possible that no learner is logged in to the literacy sub-app yet: editions built around another
  // sub-app can open the app centre without this login.
  if (!Membership.IsLogin()) return;
  StudyProgressDal.GetStudyProgress([](const ApiModelListInfo<StudyProgressInfo>& cloud, int userId) {
    const std::string learner = LearnerOf(AppType::Chinese).id;
    if (!cloud || (userId && std::to_string(userId) != learner)) return;
    StudyProgressService& progress = StudyProgressService::getInstance();
    progress.CompareCloudProgress(cloud.Data, false, true);
    if (progress.HasUnsent()) StartGlobalTask(CountAgainWhenSent(learner));
    else LogInfo("ChineseSyncLevel 主列表 没有需要同步的id");

    // Levels without progress for their characters may have been learned on another device. The server then
    // has that progress, so it is fetched first.
    if (!LevelsWithoutCharacter().empty())
      ChineseDictionaryService::getInstance().UpdateLocalStatus(
          [] { SyncChineseService(LevelsWithoutCharacter()); });
  });
}

// Waits until all levels are uploaded. Then it fetches the number of learned characters that the map shows.
Task LevelIdSyncManager::CountAgainWhenSent(std::string learner) {
  co_await Until{[] { return !StudyProgressService::getInstance().IsSending(); }};
  if (learner != LearnerOf(AppType::Chinese).id) co_return;
  if (!StudyProgressService::getInstance().HasUnsent()) UserDal().GetWordNewProgress();
}

void LevelIdSyncManager::SyncChineseService(const std::vector<int>& datalocalLevelIdList) {
  ChineseDictionaryService::Rows rows;
  for (int level : datalocalLevelIdList) {
    const int word = StudyProgressService::TaughtCharacter(level);
    if (word == 0) continue;
    LogInfo("ChineseSyncLevel  测一测 localLevelId =={}", level);
    rows.push_back(ChineseDictionaryUserInfo::Mastered(word));
  }
  if (rows.empty()) return LogInfo("ChineseSyncLevel 测一测 没有需要同步的id");
  ChineseDictionaryService::getInstance().UpdateStatus(rows, [count = rows.size()](bool isSent) {
    if (isSent) LogInfo("SyncChineseService 更新进度成功 Count={}", count);
  });
}

}  // namespace sprout
