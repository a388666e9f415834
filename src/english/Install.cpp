/*
 * Plugs the English sub-app into the shared program. Install registers one behaviour object and
 * one table of settings under AppType::English, then sets the links through which the painting and
 * tracing code reaches English functions. Entering resets the page index and hands the entry to
 * the login, while logging out closes the services that hold the learner's data.
 */
#include "accounts/AccountClient.h"
#include "accounts/Membership.h"
#include "accounts/SubAppProfile.h"
#include "english/EnglishLoginJump.h"
#include "english/books/BookLists.h"
#include "english/lessons/EnglishLessons.h"
#include "english/progress/EnglishStudyProgressService.h"
#include "english/progress/LevelGoldService.h"
#include "english/word_cards/EnglishPaintSceneHelper.h"
#include "english/word_shooting/list/EnglishZazariZuviSceneHelper.h"
#include "platform/AppConst.h"
#include "platform/MsgConst.h"
#include "platform/SubAppBehaviour.h"
#include "progress/play_time/PlayTimeLimit.h"
#include "progress/rewards/GoldService.h"
#include "writing/painting/PaintingLinks.h"
#include "writing/tracing/TracingProfile.h"

namespace sprout::english {
namespace {

// Has no fields of its own: its methods work on shared services and global values, so a single
// instance is enough, and the pointers it returns are not owned by the caller.
class English : public SubAppBehaviour {
 public:
  void Enter(std::shared_ptr<SubAppEntry> entry) override {
    EnglishAppConst::CurPageIndex = -1;  // makes the English home screen open at the child's current lesson
    EnglishLoginJump::onEnglichLoginJump(std::move(entry));
  }
  LessonFlow* Lessons() override { return &EnglishLessonFlow(); }
  PlayTime* PlayClock() override { return &EnglishStudyTimeService::getInstance(); }

  void Logout() override {
    GoldService::CloseLedger();
    // This service writes into the file of one learner, so it must not live on into the next
    // login.
    EnglishStudyProgressService::DestoryInstance();
    LevelGoldService::LeaveLearner();
    EnglishAppConst::CurPageIndex = EnglishAppConst::needScrollToNew = 0;
  }
  bool HasLearned() override { return !EnglishStudyProgressService::getInstance().GetList().empty(); }
};

// Designated initializers must follow the order in which the structs declare their fields, so a
// new entry has to go in its proper place. Fields that are not named here take their defaults.
const SubAppProfile Profile{
    .account = AccountWith<EnglishUserDal, EnglishMembership>,
    .agreements = "abc",
    .guideFilm = {UserDefaultKey::BootstrapVideoAbc, UserDefaultKey::IsShowBootstrapVideoAgainAbc,
                  UserDefaultKey::IsShowBootstrapVideoAbc},
    .options = {.timeLimit = {EnglishUserDefaultKey::TimeLimit, 60},
                .timeChanged = MsgConst::EnglishLearningTimeChanged,
                .levelLimit = {EnglishUserDefaultKey::LevelLimit},
                .passTeaching = {EnglishUserDefaultKey::PassTeaching},
                .passChosen = UserDefaultKey::IsLevelFirstSkipAbc,
                .language = {EnglishUserDefaultKey::LanguageType},
                .shortNever = "不能跳过",
                .storage = "EnglishPrefabs/Setting/cacheManager",
                .privacyCentre = "EnglishPrefabs/Setting/protocolCenter"}};

}  // namespace

void Install() {
  // Static, so that the reference passed on stays valid after Install has returned.
  static English behaviour;
  InstallSubApp(AppType::English, behaviour);
  InstallProfile(AppType::English, Profile);
  // Replaces the whole set of links, so a link not named here falls back to its default. The
  // lambda reads LevelId at each call instead of fixing the value it has during installation.
  PaintingLinks::Get() = {.LevelId = [] { return EnglishPaintSceneHelper::LevelId; },
                          .Complete = EnglishPaintSceneHelper::Complete};
  InstallBooks();
  TracingLinks::Get().LoadScene = EnglishZazariZuviSceneHelper::LoadScene;
}

}  // namespace sprout::english
