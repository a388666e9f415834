// Lets level scripts read the literacy account, for example with Membership.Instance():UserId(). Scripts come
// from downloaded packages and aren't trusted: they can't change who is logged in, nor read the login's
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
  static void DestoryInstance() {}  // does nothing, since all data is in the preferences
  bool Init() { return true; }
  // Does nothing, since every value is read from the preferences when it is asked for.
  void RefreshUserInfo() {}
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
    // Scripts can't change IsTooManyDevice; otherwise a script could make the next start log the learner out.
    info.IsTooManyDevice = Membership.IsTooManyDevice();
    for (GivenText* text :
         {&info.NickName, &info.Avatar, &info.NicknameAudio, &info.PostName, &info.PostAddress})
      Short(*text);
    Membership.SetUserInfo(info);
  }

 private:
  static const std::string& Short(const std::string& text) {
    constexpr size_t Longest = 1000;  // how many bytes a script can write into one preference at most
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
