#include "literacy/Install.h"

#include "accounts/AccountClient.h"
#include "accounts/Membership.h"
#include "accounts/SubAppProfile.h"
#include "engine/scene/Scenes.h"
#include "lessons/LevelSceneHelper.h"
#include "lessons/modules/LiteracyLessons.h"
#include "literacy/medals/TrophyManager.h"
#include "literacy_games/training/TrainingService.h"
#include "navigation/SubAppEntry.h"
#include "navigation/loading/PackageSceneHelper.h"
#include "platform/MsgConst.h"
#include "platform/SubAppBehaviour.h"
#include "progress/characters/ChineseDictionaryService.h"
#include "progress/characters/ChineseSkipService.h"
#include "progress/play_time/PlayTimeLimit.h"
#include "progress/rewards/GoldService.h"
#include "progress/stores/StudyProgressService.h"
#include "resources/lists/ExamDal.h"
#include "resources/lists/LevelCatalogue.h"
#include "resources/lists/LevelResService.h"

namespace sprout::literacy {
namespace {

// Returns whether the learner is new: it hasn't seen the map yet, and hasn't learned or skipped any
// characters.
bool IsNewcomer() {
  return !UserDefaultKey::IsMainFirstSkip.Get() && !ApplicationUtil::isFishScene &&
         ApplicationUtil::mainSceneType == MainSceneType::Map &&
         StudyProgressService::getInstance().StudyingLevelList().empty();
}

class Literacy : public SubAppBehaviour {
 public:
  // Opens the literacy sub-app. It needs no login of its own, because the login to the app centre also counts
  // for it.
  void Enter(std::shared_ptr<SubAppEntry> entry) override {
    if (RefusalOf(AppType::Chinese).empty()) return entry->Succeed();
    // The back end has refused the last login. Logs in again, because the reason may be gone by now.
    entry->LogIn(UserDal(), Membership, [entry] { entry->Succeed(); });
  }
  bool OpenHome() override {
    if (IsNewcomer()) PackageSceneHelper::LoadScene("FirstSkipScene", true);
    else PackageSceneHelper::LoadMainScene();
    return true;
  }

  LessonFlow* Lessons() override { return &LiteracyLessonFlow(); }
  void LeaveLesson() override { LevelSceneHelper::CloseToolbar(); }

  PlayTime* PlayClock() override { return &ChineseStudyTimeService::getInstance(); }
  void HideForRest() override { LevelSceneHelper::HideToolbarNoStatus(); }
  void ShowAfterRest() override {
    // After the break that follows the allowed play time, the current part of the lesson starts anew. So it
    // can be paused again, even if it was about to end before.
    LevelSceneHelper::ForbidPauseScene = false;
    if (LevelSceneHelper::isShowingToolbar) LevelSceneHelper::ShowToolbar();
  }

  void Logout() override {
    ChineseSkipService::getInstance().Leave();
    ApplicationUtil::tempLevelId = 0;
    TrophyManager::DeleteAllKey();
    GoldService::CloseLedger();
    StudyProgressService::DestoryInstance();
    TrainingService::DestoryInstance();
  }
  bool HasLearned() override {
    return UserDefaultKey::LearnTotalCount.Get() > 0 || Membership.Gold() > 0 ||
           UserDefaultKey::GoldNumTemp.Get() > 0 || GoldService::getInstance().Unconfirmed() > 0;
  }
  void ForgetProgress(ResetBy device) override {
    StudyProgressService::getInstance().Forget(device);
    ChineseDictionaryService::getInstance().Forget(device);
    TrainingService::getInstance().Forget(device);
    for (auto& key : {UserDefaultKey::LearnTodayCount, UserDefaultKey::LearnTotalCount,
                      UserDefaultKey::LearnTotalTemp, UserDefaultKey::LearnExamTemp})
      key.Set(0);
    if (device == ResetBy::ThisDevice) {
      ChineseSkipService::getInstance().DeleteStringConfig();
      TrophyManager::DeleteCache();
      ExamDal::SetExamProgress(0, 0);
    } else {
      TrophyManager::DeleteAllKey();
      // The learner's progress was reset on another device. Loads what was learned there since then.
      ChineseDictionaryService::getInstance().UpdateLocalStatus();
      ChineseSkipService::getInstance().GetSkipWordList();
    }
  }
};

// Describes how the learner logs in to the literacy sub-app. With the account of a tablet's manufacturer
// there is nothing to do, because the app centre has already logged such learners in.
SubAppAccount AccountOfLiteracy() {
  SubAppAccount account = AccountWith<UserDal, Membership>;
  account.logInAsPartner = [](const std::string&, SubAppAccount::Stays, Action done) { done(); };
  return account;
}

const SubAppProfile Profile{
    .account = AccountOfLiteracy(),
    .agreements = "shizi",
    .guideFilm = {UserDefaultKey::BootstrapVideoShizi, UserDefaultKey::IsShowBootstrapVideoAgainShizi,
                  UserDefaultKey::IsShowBootstrapVideoShizi},
    .options = {.timeLimit = {UserDefaultKey::TimeLimit, 30},
                .timeChanged = MsgConst::LearningTimeChanged,
                .levelLimit = {UserDefaultKey::LevelLimit, 2},
                .passTeaching = {UserDefaultKey::PassTeaching},
                .passChosen = UserDefaultKey::IsLevelFirstSkip,
                .learnInOrder = {UserDefaultKey::LearnInOrder},
                .examNeedVerify = {UserDefaultKey::ExamNeedVerify, 1},
                .freeMode = {UserDefaultKey::FreeModeIndex},
                .music = {.key = UserDefaultKey::BgAudioIndex, .on = 0, .ifInvalid = 0},
                .effects = {.key = UserDefaultKey::EffectAudioIndex, .usual = 1, .ifInvalid = 1},
                .storage = "Prefabs/Setting/CacheCleanDialog"}};

}  // namespace

void Install() {
  static Literacy behaviour;
  InstallSubApp(AppType::Chinese, behaviour);
  InstallProfile(AppType::Chinese, Profile);
}

void LoadAhead() {
  LevelResService::getInstance().LoadAhead();
  LevelListInfoService::getInstance().LoadAhead();
}

}  // namespace sprout::literacy
