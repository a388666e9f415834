/*
 * Registers the knowledge courses under AppType::Knowledge, with a behaviour for opening them and
 * a profile of settings. The behaviour passes the work on: entering goes to KonwledgeManager, the
 * play time to KnowStudyTimeService and the lessons to LiteracyLessonFlow.
 */
#include "accounts/AccountClient.h"
#include "accounts/Membership.h"
#include "accounts/SubAppProfile.h"
#include "knowledge/KonwledgeManager.h"
#include "lessons/modules/LiteracyLessons.h"
#include "navigation/loading/PackageSceneHelper.h"
#include "platform/MsgConst.h"
#include "platform/SubAppBehaviour.h"
#include "progress/play_time/PlayTimeLimit.h"

namespace sprout::knowledge {
namespace {

class Knowledge : public SubAppBehaviour {
 public:
  PlayTime* PlayClock() override { return &KnowStudyTimeService::getInstance(); }
  void Enter(std::shared_ptr<SubAppEntry> entry) override {
    KonwledgeManager::getInstance().Enter(std::move(entry));
  }
  bool OpenHome() override {
    // The flag is true only while RequestReport calls Succeed() after a login. So the first
    // opening of the home screen passes false here, and a later return to it passes true.
    const bool clearResource = !KonwledgeManager::getInstance().isOpeningHome;
    PackageSceneHelper::LoadScene(std::string(SubApps::Knowledge.homeScene), clearResource);
    return true;
  }
  LessonFlow* Lessons() override { return &LiteracyLessonFlow(); }
};

const SubAppProfile Profile{
    .account = AccountWith<KnowledgeUserDal, KnowledgeMembership>,
    .agreements = "privacy",
    .guideFilm = {UserDefaultKey::BootstrapVideoZhishi, UserDefaultKey::IsShowBootstrapVideoAgainZhishi,
                  UserDefaultKey::IsShowBootstrapVideoZhishi},
    .options = {.timeLimit = {KnowledgeUserDefaultKey::TimeLimit},
                .timeChanged = MsgConst::KnowLearningTimeChanged,
                .levelLimit = {.key = KnowledgeUserDefaultKey::LevelLimit, .ifInvalid = 0},
                .storesAtOpening = false}};

}  // namespace

void Install() {
  // Static, so that the object still exists after Install has returned and the registration can go
  // on using it.
  static Knowledge behaviour;
  InstallSubApp(AppType::Knowledge, behaviour);
  InstallProfile(AppType::Knowledge, Profile);
}

}  // namespace sprout::knowledge
