#include "pinyin/Install.h"

#include "accounts/Membership.h"
#include "pinyin/SpellMergeManager.h"
#include "pinyin/lessons/InstallLessons.h"
#include "pinyin/play_time/StudyTimeServiceSpell.h"
#include "pinyin/ui/GameManagerSpell.h"
#include "platform/SubAppBehaviour.h"

namespace sprout::pinyin {
namespace {

class Pinyin : public SubAppBehaviour {
 public:
  PlayTime* PlayClock() override { return &StudyTimeServiceSpell::getInstance(); }

  void PrepareForPartner() override { SpellMergeManager::getInstance().SpellInit(); }
  void Logout() override { SpellMergeManager::getInstance().SetPlaySpell("0"); }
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
