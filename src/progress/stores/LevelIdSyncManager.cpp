#include "progress/stores/LevelIdSyncManager.h"

#include <unordered_set>

#include "accounts/AccountClient.h"
#include "accounts/Membership.h"
#include "progress/characters/ChineseDictionaryService.h"
#include "progress/stores/StudyProgressDal.h"
#include "progress/stores/StudyProgressService.h"

namespace sprout {
namespace {

constexpr size_t SentAtOnce = 4;

std::vector<int> LevelsWithout(std::vector<int> levels, const std::unordered_set<int>& known) {
  std::erase_if(levels, [&](int level) { return known.contains(level); });
  return levels;
}

}  // namespace

void LevelIdSyncManager::ChineseSyncLevel() {
  if (!Membership.IsLogin()) return;  // other editions open the app centre before this login
  StudyProgressDal.GetStudyProgress([](const ApiModelListInfo<StudyProgressInfo>& cloud, int userId) {
    if (!cloud || (userId && std::to_string(userId) != LearnerOf(AppType::Chinese).id)) return;
    std::vector<int> learned;
    for (const StudyProgressInfo& level : StudyProgressService::getInstance().GetList())
      if (level.Game > 0) learned.push_back(level.LevelId);

    std::unordered_set<int> atServer, studied;
    for (const StudyProgressInfo& level : cloud.Data) atServer.insert(level.LevelId);
    // Without any, the comparison after the next login sends them all.
    const std::vector<int> missing = atServer.empty() ? std::vector<int>() : LevelsWithout(learned, atServer);
    if (missing.empty()) LogInfo("ChineseSyncLevel 主列表 没有需要同步的id");
    else StartGlobalTask(SendLevels(missing, LearnerOf(AppType::Chinese).id));

    for (auto& character : ChineseDictionaryService::getInstance().GetUserStadyDatas())
      studied.insert(character.levelId);
    if (!studied.empty()) SyncChineseService(LevelsWithout(learned, studied));
  });
}

void LevelIdSyncManager::IEChineseSyncLevel(int levelId, std::function<void(bool)> sent) {
  auto answered = [levelId, sent = std::move(sent)](bool isSent) {
    if (isSent) LogInfo("IEChineseSyncLevel 更新进度成功levelId = {}", levelId);
    if (sent) sent(isSent);
  };
  StudyProgressService::getInstance().UpdateProgressForLevel(levelId, StudyType::Game, 1, 0, true, answered);
}

Task LevelIdSyncManager::SendLevels(std::vector<int> levels, std::string learner) {
  bool haveAll = true;
  for (size_t from = 0; from < levels.size(); from += SentAtOnce) {
    if (LearnerOf(AppType::Chinese).id != learner) co_return;
    std::vector<Awaited<bool>> answers;
    for (size_t i = from; i < std::min(from + SentAtOnce, levels.size()); ++i) {
      LogInfo("ChineseSyncLevel 主列表 localLevelId =={}", levels[i]);
      IEChineseSyncLevel(levels[i], answers.emplace_back());
    }
    for (Awaited<bool>& answer : answers) haveAll &= co_await answer;
  }
  if (haveAll) UserDal().GetWordNewProgress();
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
