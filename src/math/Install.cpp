/*
 * Connects the mathematics sub-app to the code that all sub-apps share. `Install` registers two
 * things under `AppType::Math`: a behaviour object, which passes the shared calls on to the
 * mathematics lessons, clock and progress services, and a constant profile with the account, the
 * guide film and the options. The behaviour holds little state of its own besides `lessons`;
 * progress lives in the singletons that it calls.
 */
#include "accounts/AccountClient.h"
#include "accounts/Membership.h"
#include "accounts/SubAppProfile.h"
#include "lessons/LevelSceneHelper.h"
#include "math/MathLoginJump.h"
#include "math/lessons/MathLessons.h"
#include "math/packages/MathLevelListInfoService.h"
#include "math/progress/MathSceneProgressService.h"
#include "math/progress/MathStudyProgressService.h"
#include "platform/MsgConst.h"
#include "platform/SubAppBehaviour.h"
#include "progress/play_time/PlayTimeLimit.h"

namespace sprout::math {
namespace {

class Math : public SubAppBehaviour {
 public:
  void Enter(std::shared_ptr<SubAppEntry> entry) override {
    MathLoginJump::onMathLoginJump(std::move(entry));
  }

  LessonFlow* Lessons() override { return &lessons; }
  void LeaveLesson() override { lessons.CloseLevelTool(); }

  PlayTime* PlayClock() override { return &MathStudyTimeService::getInstance(); }
  void HideForRest() override { lessons.HideLevelToolNoStatus(); }
  void ShowAfterRest() override {
    // After a rest, the level tool returns only if it is marked as showing; otherwise it would
    // appear outside a level.
    if (LevelSceneHelper::isShowingLevelTool) LevelSceneHelper::ShowLevelTool();
  }

  void Logout() override {
    // The three services hold data of one learner in memory. `getInstance` is used again after a
    // logout, so the old instances have to go first.
    MathStudyProgressService::DestoryInstance();
    MathSceneProgressService::DestoryInstance();
    MathLevelListInfoService::DestoryInstance();
  }
  bool HasLearned() override { return !MathStudyProgressService::getInstance().GetList().empty(); }
  void ForgetProgress(ResetBy device) override {
    MathStudyProgressService::getInstance().Forget(device);
    // Must follow `Forget`: the scene progress is cut down to the levels that are still in the
    // study list, and only after forgetting is that list the new one.
    MathSceneProgressService::getInstance().KeepLevels(MathStudyProgressService::getInstance().GetList());
  }

 private:
  MathLessons lessons;
};

// Some values here have a twin elsewhere and must change together with it: the 2 beside
// `LevelLimit` is also what `MathLoginJump` stores if no limit is set, and the 1 beside
// `FreeModeIndex` is also the fallback with which the level cards read that key.
const SubAppProfile Profile{
    .account = AccountWith<MathUserDal, MathMembership>,
    .agreements = "zozid",
    .guideFilm = {UserDefaultKey::BootstrapVideoZozid, UserDefaultKey::IsShowBootstrapVideoAgainZozid,
                  UserDefaultKey::IsShowBootstrapVideoZozid},
    .options = {.timeLimit = {MathUserDefaultKey::TimeLimit, 30},
                .timeChanged = MsgConst::MathLearningTimeChanged,
                .levelLimit = {MathUserDefaultKey::LevelLimit, 2},
                .passTeaching = {MathUserDefaultKey::PassTeaching},
                .passChosen = UserDefaultKey::IsLevelFirstSkipMath,
                .freeMode = {MathUserDefaultKey::FreeModeIndex, 1},
                .music = {.key = MathUserDefaultKey::BgAudioIndex, .usual = 1, .ifInvalid = 0},
                .effects = {.key = MathUserDefaultKey::EffectAudioIndex, .usual = 1, .ifInvalid = 1},
                .storesFreeMode = true,
                .shortNever = "不能",
                .storage = "MathPrefabs/Setting/cacheManager",
                .privacyCentre = "MathPrefabs/Setting/protocolCenter"}};

}  // namespace

void Install() {
  // Static, so that the object lives on after `Install` has returned.
  static Math behaviour;
  InstallSubApp(AppType::Math, behaviour);
  InstallProfile(AppType::Math, Profile);
}

}  // namespace sprout::math
