// The literacy account as level scripts see it, such as Membership.Instance():UserId(). Scripts come from
// downloaded packages, which are not trusted: they can neither change who is logged in nor read the login's
// token.
#include "accounts/Membership.h"

namespace sprout {

class LevelMembership : public Entity {
 public:
  static LevelMembership& GetInstance() {
    static auto* instance = new LevelMembership;
    return *instance;
  }
  static LevelMembership& Instance() { return GetInstance(); }
  static void DestoryInstance() {}  // no instance to destroy: everything is in the preferences
  bool Init() { return true; }
  void RefreshUserInfo() {}  // nothing to refresh: every value is read from the preferences
#define SPROUT_ASK(name) \
  auto name() { return Membership.name(); }
  SPROUT_ASK(UserId)
  SPROUT_ASK(UserFirstLogin)
  SPROUT_ASK(UserNicknameAudio)
  SPROUT_ASK(UserAge)
  SPROUT_ASK(IsTooManyDevice)
  SPROUT_ASK(IsLogin)
  SPROUT_ASK(Nickname)
  SPROUT_ASK(Avatar)
  SPROUT_ASK(Gender)
  SPROUT_ASK(Gold)
  SPROUT_ASK(Guest)
#undef SPROUT_ASK
  void Loginout() {}
  std::string UserToken() { return {}; }
  std::string Mobile() { return {}; }
  void SetNickname(std::string nickname) { Membership.SetNickname(Short(nickname)); }
  void SetGold(int gold) { Membership.SetGold(gold); }
  void SetUserInfo(UserInfo info) {
    info.UserId = Membership.UserId();
    info.UserToken = Membership.UserToken();
    info.Mobile = Membership.Mobile();
    info.Guest = Membership.Guest();
    // Keeps the flag: if a script could set it, the next start would log out.
    info.IsTooManyDevice = Membership.IsTooManyDevice();
    for (GivenText* text :
         {&info.NickName, &info.Avatar, &info.NicknameAudio, &info.PostName, &info.PostAddress})
      Short(*text);
    Membership.SetUserInfo(info);
  }

 private:
  static const std::string& Short(const std::string& text) {
    constexpr size_t Longest = 1000;  // limits what a script can write into the preferences
    if (text.size() > Longest) throw std::length_error("the text is too long");
    return text;
  }
};

DESCRIBE(LevelMembership, Alias(Membership), Function(GetInstance), Function(Instance),
         Function(DestoryInstance), Method(Init), Method(RefreshUserInfo), Method(UserId), Method(UserToken),
         Method(UserFirstLogin), Method(UserNicknameAudio), Method(UserAge), Method(IsTooManyDevice),
         Method(Mobile), Method(IsLogin), Method(Nickname), Method(Avatar), Method(Gender), Method(Gold),
         Method(Guest), Method(Loginout), Method(SetNickname), Method(SetGold), Method(SetUserInfo));

}  // namespace sprout
