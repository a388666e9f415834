// The literacy account as level scripts know it: Membership.UserId(), Membership.SetGold(5).
#include "accounts/Membership.h"

namespace sprout {

namespace LevelMembership {
static bool Init() { return true; }
static void DestoryInstance() {}  // nothing is kept beside the preferences
static void RefreshUserInfo() {}  // hence always fresh
#define SPROUT_ASK(name) \
  static auto name() { return Membership.name(); }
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
static void SetNickname(std::string nickname) { Membership.SetNickname(nickname); }
static void SetGold(int gold) { Membership.SetGold(gold); }
static void SetUserInfo(UserInfo userInfo) { Membership.SetUserInfo(userInfo); }
}  // namespace LevelMembership

DESCRIBE_NAMESPACE(LevelMembership, Alias(Membership), Function(Init), Function(DestoryInstance),
                   Function(RefreshUserInfo), Function(UserId), Function(UserToken), Function(UserFirstLogin),
                   Function(UserNicknameAudio), Function(UserAge), Function(IsTooManyDevice),
                   Function(Mobile), Function(IsLogin), Function(Nickname), Function(Avatar),
                   Function(Gender), Function(Gold), Function(Guest), Function(Loginout),
                   Function(SetNickname), Function(SetGold), Function(SetUserInfo));

}  // namespace sprout
