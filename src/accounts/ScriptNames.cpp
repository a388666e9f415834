// The literacy account as level scripts know it: Membership.Instance():UserId().
#include "accounts/Membership.h"

namespace sprout {

class LevelMembership : public Entity {
 public:
  static LevelMembership& GetInstance() {
    static auto* instance = new LevelMembership;
    return *instance;
  }
  static LevelMembership& Instance() { return GetInstance(); }
  static void DestoryInstance() {}  // nothing is kept beside the preferences
  bool Init() { return true; }
  void RefreshUserInfo() {}  // hence always fresh
#define SPROUT_ASK(name) \
  auto name() { return Membership.name(); }
  SPROUT_ASK(UserId)
  SPROUT_ASK(UserToken)
  SPROUT_ASK(UserFirstLogin)
  SPROUT_ASK(UserNicknameAudio)
  SPROUT_ASK(UserAge)
  SPROUT_ASK(IsTooManyDevice)
  SPROUT_ASK(Mobile)
  SPROUT_ASK(IsLogin)
  SPROUT_ASK(Nickname)
  SPROUT_ASK(Avatar)
  SPROUT_ASK(Gender)
  SPROUT_ASK(Gold)
  SPROUT_ASK(Guest)
  SPROUT_ASK(Loginout)
#undef SPROUT_ASK
  void SetNickname(std::string nickname) { Membership.SetNickname(nickname); }
  void SetGold(int gold) { Membership.SetGold(gold); }
  void SetUserInfo(UserInfo userInfo) { Membership.SetUserInfo(userInfo); }
};

DESCRIBE(LevelMembership, Alias(Membership), Function(GetInstance), Function(Instance),
         Function(DestoryInstance), Method(Init), Method(RefreshUserInfo), Method(UserId), Method(UserToken),
         Method(UserFirstLogin), Method(UserNicknameAudio), Method(UserAge), Method(IsTooManyDevice),
         Method(Mobile), Method(IsLogin), Method(Nickname), Method(Avatar), Method(Gender), Method(Gold),
         Method(Guest), Method(Loginout), Method(SetNickname), Method(SetGold), Method(SetUserInfo));

}  // namespace sprout
