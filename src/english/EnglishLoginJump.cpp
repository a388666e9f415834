/*
 * Leads from opening the English sub-app to the success or failure of its entry: first the login,
 * then, unless the entry is offline, the fetching and merging of the learner's progress. Each step
 * goes on in the callback of the one before, and the captured shared pointer keeps the entry alive
 * until then.
 */
#include "english/EnglishLoginJump.h"

#include "accounts/Membership.h"
#include "english/progress/EnglishStudyProgressService.h"
#include "navigation/SubAppEntry.h"
#include "net/Assist.h"
#include "platform/PreferenceKeys.h"
#include "progress/play_time/PlayTimeLimit.h"
#include "resources/lists/EnglishLevelResService.h"
#include "ui/Say.h"

namespace sprout::EnglishLoginJump {

void UpdateProgress(std::function<void(bool, std::string)> done) {
  EnglishStudyProgressDal.GetStudyProgress(
      [done](ApiModelListInfo<EnglishStudyProgressInfo> levels, int userId) {
        if (!levels) return done(false, levels.ErrMsg);
        // Creates the progress service anew, because the old one writes into the previous learner's file.
        EnglishStudyProgressService::DestoryInstance();
        // Another learner may have logged in while the request was under way; progress that
        // belongs to a different user is not merged.
        if (userId == EnglishMembership.UserId())
          EnglishStudyProgressService::getInstance().CompareCloudProgress(std::move(levels.Data));
        SetFirstTimeLimit(AppType::English);
        done(true, {});
      });
}

void onEnglichLoginJump(std::shared_ptr<SubAppEntry> entry) {
  ShowLoading("正在跳转蓝果果ABC......");
  EnglishAssistService.GetSetting();
  EnglishCacheTimeService::getInstance().RequestCacheTime(
      [] { EnglishLevelResService::getInstance().RequestResList(); });
  entry->LogIn(EnglishUserDal(), EnglishMembership, [entry] {
    // The entry may have ended while the login was under way.
    if (!entry->IsRunning()) return;
    if (entry->isOffline) return entry->Succeed();
    UpdateProgress([entry](bool isOk, std::string message) {
      if (isOk) entry->Succeed();
      else entry->Fail(std::move(message));
    });
  });
}

}  // namespace sprout::EnglishLoginJump
