#include "math/MathLoginJump.h"

#include "accounts/Membership.h"
#include "math/packages/MathLevelResService.h"
#include "math/progress/MathSceneProgressService.h"
#include "math/progress/MathStudyProgressDal.h"
#include "math/progress/MathStudyProgressService.h"
#include "navigation/SubAppEntry.h"
#include "net/Assist.h"
#include "platform/PreferenceKeys.h"
#include "progress/play_time/PlayTimeLimit.h"
#include "ui/Say.h"

namespace sprout::MathLoginJump {
namespace {

constexpr int UsualLevelsADay = 2;

void Open(const std::shared_ptr<SubAppEntry>& entry) {
  MathUserDefaultKey::PassStartLearning.Set(1);
  SetFirstTimeLimit(AppType::Math);
  if (MathUserDefaultKey::LevelLimit.Get(-1) == -1) MathUserDefaultKey::LevelLimit.Set(UsualLevelsADay);
  // Forgets which level was opened last, since it can belong to another sub-app.
  LevelSceneHelper::LevelId = 0;
  entry->Succeed();
}

// Downloads the learner's progress in the levels' scenes and then opens the home screen, even if the download
// fails.
void UpdateSceneProgress(std::shared_ptr<SubAppEntry> entry) {
  MathStudyProgressDal.GetSceneProgress([entry](ApiModelListInfo<SceneProgressInfo> rows) {
    if (!entry->IsRunning()) return;
    // Merges the server's list even if it is empty, because merging also sends the progress that the child
    // has made without a network.
    if (rows && (rows.Data.empty() || rows.Data.front().user_id == MathMembership.UserId()))
      MathSceneProgressService::getInstance().CompareCloudProgress(std::move(rows.Data));
    Open(entry);
  });
}

void UpdateProgress(std::shared_ptr<SubAppEntry> entry) {
  if (!entry->IsRunning()) return;
  if (entry->isOffline) return Open(entry);
  MathStudyProgressDal.GetStudyProgress([entry](ApiModelListInfo<StudyProgressInfo> levels, int userId) {
    if (!levels || !entry->IsRunning()) return entry->Fail(levels.ErrMsg);
    if (userId == MathMembership.UserId())
      MathStudyProgressService::getInstance().CompareCloudProgress(std::move(levels.Data));
    UpdateSceneProgress(entry);
  });
}

}  // namespace

void onMathLoginJump(std::shared_ptr<SubAppEntry> entry) {
  ShowLoading("正在跳转蓝果果思维......");
  MathAssistService.GetSetting();
  MathCacheTimeService::getInstance().RequestCacheTime(
      [] { MathLevelResService::getInstance().RequestResList(); });
  entry->LogIn(MathUserDal(), MathMembership, [entry, former = MathMembership.UserId()] {
    // Another learner has logged in, so the progress of the former one is removed from memory.
    if (former != MathMembership.UserId()) {
      MathStudyProgressService::DestoryInstance();
      MathSceneProgressService::DestoryInstance();
    }
    UpdateProgress(entry);
  });
}

}  // namespace sprout::MathLoginJump
