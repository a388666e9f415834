// A scene in which developers can play the animation of each reward.
#include "accounts/AccountClient.h"
#include "accounts/Membership.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "platform/ApplicationUtil.h"
#include "progress/rewards/GoldBehaviour.h"
#include "progress/rewards/GoldCollectAnimation.h"

namespace sprout {

class RewardDemo : public Component {
 public:
  Ref<Text> result;
  void LogIn() {
    UserDal().GuestLogin([self = Ref(this)](const LoginResult<UserInfo>& login) {
      // The account is stored before `self` is checked, so the login counts even if this page has
      // closed in the meantime.
      if (login.userInfo) Membership.SetUserInfo(*login.userInfo);
      if (self) self->result->text = login.userInfo ? "logged in" : login.msg;
    });
  }
  void Pig() {
    auto* pig = Create("Prefabs/Gold/CanvasGold")->Get<GoldBehaviour>();
    pig->ShowMask = pig->AutoHideGold = true;
    pig->actionComplete = [this] { result->text = "pig over"; };
    pig->ShowGoldPig();
  }
  void Earn(int coins) {
    // Scenes::Load is given just a scene name, so the number of coins is stored first, where it is
    // set by the time the scene loads.
    ApplicationUtil::SetGoldNumTemp("ChineseGame", coins, 1);
    Scenes::Load("RewardScene");
  }
  void Collect(int count) {
    // Stands in the label until the animation calls back and "over" replaces it.
    result->text = "…";
    GoldCollectAnimation::Collect({.coins = count}, [this] { result->text = "over"; });
  }
};
DESCRIBE(RewardDemo, Field(result), Method(LogIn), Method(Pig), Method(Earn), Method(Collect));

}  // namespace sprout
