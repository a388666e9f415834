/*
 * Registers the pinyin sub-app under AppType::Spell in two parts: a behaviour through which the
 * shared code enters, queries and leaves it, and a profile with its account, agreements and guide
 * film. The behaviour keeps no state of its own and passes its calls on to the sub-app's services.
 * The account functions work on MembershipPinYin, which a partner login renews when its reply
 * arrives.
 */
#include "accounts/Membership.h"
#include "accounts/SubAppProfile.h"
#include "accounts/UserDalSpell.h"
#include "accounts/centre/CommonMergeManager.h"
#include "pinyin/SpellMergeManager.h"
#include "pinyin/lessons/InstallLessons.h"
#include "pinyin/lessons/LevelManager.h"
#include "pinyin/lessons/LevelResListServiceSpell.h"
#include "pinyin/loading/PinyinLoader.h"
#include "pinyin/play_time/StudyTimeServiceSpell.h"
#include "pinyin/progress/ProgressService.h"
#include "pinyin/ui/GameManagerSpell.h"
#include "platform/SubAppBehaviour.h"

namespace sprout::pinyin {
namespace {

class Pinyin : public SubAppBehaviour {
 public:
  void Enter(std::shared_ptr<SubAppEntry> entry) override {
    SpellMergeManager::getInstance().LoginSwitch(std::move(entry));
  }
  bool OpenHome() override {
    ApplicationUtilSpell::GoMainScene(false);
    return true;
  }

  bool EnterLesson(int levelId) override {
    auto package = LevelResListServiceSpell::getInstance().GetResInfo(levelId, LevelResTypeSpell::Game);
    // Tested before the quit target and the current level are touched, so a lesson without a
    // package leaves them as they were.
    if (!package) {
      GameManagerSpell::Provide().ShowMsg("未获取到场景资源信息");
      return false;
    }
    ResourcesHelper::DropLesson();
    ApplicationUtilSpell::quitType = ApplicationUtilSpell::Main;
    ApplicationUtilSpell::quitForLevelId = levelId;
    // Set before EnterLevel, like the quit target above, so that it is in place when the lesson
    // begins.
    LevelManager::getInstance().VisitScene = VisitSceneType::BeginScene;
    LevelManager::getInstance().EnterLevel(*package);
    return true;
  }
  int RunningLevel() const override { return LevelManager::getInstance().LevelId; }

  PlayTime* PlayClock() override { return &StudyTimeServiceSpell::getInstance(); }

  void Logout() override {
    // This also pauses the play time, so the clock stops before the learner's data is dropped.
    SpellMergeManager::getInstance().SetPlaySpell("0");
    SpellMergeManager::getInstance().ForgetLearner();
    ProgressService::DestoryInstance();
  }
  bool HasLearned() override {
    // Outside the pinyin sub-app, its learner is only known from the preferences.
    return ProgressService::getInstance().HasProgressOf(AppConstSpell::UserDefault_UserId.Get());
  }
  void ForgetProgress(ResetBy device) override {
    ProgressService::getInstance().Forget(device);
    ProgressService::getInstance().SetTotalProgress();
  }
  // Returns a value even when nobody is logged in; callers must look at the login flag in it, not
  // at whether the optional is empty.
  std::optional<LearnerLogin> OwnLearner() const override {
    return LearnerLogin{MembershipPinYin.UserId(), MembershipPinYin.UserToken(), MembershipPinYin.IsLogin};
  }

  // Null as long as the pinyin sub-app isn't open.
  GlobalUi* OwnUi() override { return GameManagerSpell::Instance(); }
  void CloseOwnUi() override { GameManagerSpell::DestoryInstance(); }
};

void LogInAsPartner(const std::string& data, SubAppAccount::Stays stays, Action done) {
  SpellMergeManager::getInstance().SpellInit();
  UserDalSpell().CorBalEntLogin({}, {}, data, [stays, done](const LoginResult<UserInfoPinYin>& login) {
    // `stays` is asked when the reply arrives, not when the request is sent, so a late reply
    // doesn't renew the membership once it returns false. `done` runs in either case and therefore
    // says nothing about success.
    if (login.userInfo && stays()) MembershipPinYin.Renew(*login.userInfo);
    done();
  });
}

constexpr SubAppAccount AccountOfPinyin{
    .present =
        [] {
          const PinYinLoginState& state = MembershipPinYin;
          return LearnerProfile{state.UserId(), state.UserToken(), state.NickName(), state.Avatar(),
                                state.Mobile()};
        },
    .logIn = [](const std::string& mobile, SubAppAccount::Stays,
                Action done) { CommonMergeManager::LoginForAllApps(mobile, std::move(done)); },
    .logInAsPartner = LogInAsPartner,
};

const SubAppProfile Profile{
    .account = AccountOfPinyin,
    .agreements = "pinyin",
    .guideFilm = {UserDefaultKey::BootstrapVideoPinyin, UserDefaultKey::IsShowBootstrapVideoAgainPinyin,
                  UserDefaultKey::IsShowBootstrapVideoPinyin}};

}  // namespace

void Install() {
  // Static, so that the object still exists after Install has returned.
  static Pinyin behaviour;
  InstallSubApp(AppType::Spell, behaviour);
  InstallProfile(AppType::Spell, Profile);
  InstallLessons();
}

}  // namespace sprout::pinyin
