#include "pinyin/Install.h"

#include "accounts/Membership.h"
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
    if (!package) {
      GameManagerSpell::Provide().ShowMsg("未获取到场景资源信息");
      return false;
    }
    ResourcesHelper::DropLesson();
    ApplicationUtilSpell::quitType = ApplicationUtilSpell::Main;
    ApplicationUtilSpell::quitForLevelId = levelId;
    LevelManager::getInstance().VisitScene = VisitSceneType::BeginScene;
    LevelManager::getInstance().EnterLevel(*package);
    return true;
  }
  int RunningLevel() const override { return LevelManager::getInstance().LevelId; }

  PlayTime* PlayClock() override { return &StudyTimeServiceSpell::getInstance(); }

  void PrepareForPartner() override { SpellMergeManager::getInstance().SpellInit(); }
  void Logout() override {
    SpellMergeManager::getInstance().SetPlaySpell("0");
    SpellMergeManager::getInstance().ForgetLearner();
    ProgressService::DestoryInstance();
  }
  void ForgetProgress() override { ProgressService::getInstance().Forget(); }
  std::optional<Learner> OwnLearner() const override {
    return Learner{MembershipPinYin.UserId(), MembershipPinYin.UserToken(), MembershipPinYin.IsLogin};
  }

  GlobalUi* OwnUi() override { return GameManagerSpell::Instance(); }
  void CloseOwnUi() override { GameManagerSpell::DestoryInstance(); }
};

}  // namespace

void Install() {
  static Pinyin behaviour;
  InstallSubApp(AppType::Spell, behaviour);
  InstallLessons();
}

}  // namespace sprout::pinyin
