#pragma once
// Who is logged in at each back end. The accounts are kept in the preferences and so survive a restart; only
// the pinyin account itself stays in memory.
//
//   if (Membership.IsLogin()) label->text = Membership.Nickname();
#include <functional>
#include <optional>
#include <string>

#include "accounts/AccountRecords.h"
#include "platform/PreferenceKey.h"
#include "platform/SubApp.h"

namespace sprout {

class Image;

// The login state of literacy, English or mathematics, each under its own preference keys. Literacy's also
// serves the app centre.
class LoginState {
 public:
  constexpr explicit LoginState(const SubApp& app) : app(app) {}

  int UserId() const;
  std::string UserToken() const;
  bool IsLogin() const { return UserId() >= 1 && !UserToken().empty(); }
  bool Guest() const;
  std::string Mobile() const, Nickname() const, Avatar() const, UserNicknameAudio() const;
  std::string EnNickname() const;  // the English nickname; only English accounts have one
  int Gender() const, UserAge() const, UserFirstLogin() const, Gold() const;
  int NewAvatar() const;  // literacy only, like IsTooManyDevice and IsLoginMedal
  bool IsTooManyDevice() const, IsLoginMedal() const;
  void SetNickname(const std::string& nickname) const;
  void SetGold(int gold) const;

  void SetUserInfo(const UserInfo& userInfo) const;
  // Stores the account after the same learner has logged in again. If too many devices use the account, the
  // old login stays stored, so that it works again once another device has left; only IsTooManyDevice
  // changes.
  void Renew(const UserInfo& userInfo) const;
  void Loginout() const;

 protected:
  template <class T>
  T Read(PreferenceKey<T> chinese, T otherwise = {}) const {
    return app.Key(chinese).Get(otherwise);
  }
  void Forget() const;
  const SubApp& app;
};

class KnowledgeLoginState : LoginState {
 public:
  using LoginState::LoginState;
  int UserId() const;  // 1 if nobody has ever logged in
  using LoginState::Avatar, LoginState::Guest, LoginState::Mobile, LoginState::Nickname,
      LoginState::UserToken;
  bool IsLogin() const { return UserId() >= 1 && !UserToken().empty(); }
  bool IsTooManyDevice() const;
  int IsNewUser() const;
  void SetUserInfo(const KnowledgeUserInfo& userInfo) const;
  void Renew(const KnowledgeUserInfo& userInfo) const;
  void LoginOut() const;
};

inline constexpr LoginState Membership{SubApps::Chinese}, EnglishMembership{SubApps::English},
    MathMembership{SubApps::Math};
inline constexpr KnowledgeLoginState KnowledgeMembership{SubApps::Knowledge};

struct PinYinLoginState {
  bool IsLogin = false;
  std::optional<UserInfoPinYin> CurLoginUser;

  std::string UserId() const { return CurLoginUser ? CurLoginUser->UserId : "0"; }
  std::string Mobile() const { return CurLoginUser ? CurLoginUser->Mobile : "0"; }
  std::string NickName() const { return CurLoginUser ? CurLoginUser->NickName : ""; }
  std::string Avatar() const { return CurLoginUser ? CurLoginUser->Avatar : ""; }
  bool Guest() const { return !CurLoginUser || CurLoginUser->IsGuestUser; }
  std::string UserToken() const;
  void Leave();     // drops the account from memory when the child leaves pinyin; the preferences keep it
  void Forget();    // drops the account from memory and from the preferences
  void LoginOut();  // asks for confirmation, logs out and opens the login scene
};
inline PinYinLoginState MembershipPinYin;

// The account of the installed edition, which may be the whole application or a single sub-app.
namespace CommonMembership {
std::string UserId(), Mobile(), Avatar(), Nickname(), UserToken();
bool Guest(), IsLogin();
void SetUserInfo(const UserInfo& userInfo);
// Returns a function that says whether the learner of this moment is still logged in. Logins in the
// background ask it before they store their result, because the parents may have logged out meanwhile.
std::function<bool()> LearnerStays();
// Tells the back end, before the parents log out, that this device no longer uses the account, so that
// another device can. Nothing happens without a connection.
void LeavePlace();
}  // namespace CommonMembership

// How the learner has logged in, and the learner's picture.
namespace UserService {
LoginType GetLoginType();
void SetLoginType(LoginType type);
std::string GetLoginTypeImage();  // the badge picture for the login type; empty if that has none
// Shows the learner's avatar, a built-in picture or one from the web. Without an avatar the image stays
// unchanged.
void DisplayPortrait(bool isSystemAvatar, const std::string& avatar, Image* image);
void SetRecommendPortrait(int index, Image* image);
}  // namespace UserService
namespace UserServicePinYin {
LoginTypePinYin GetLoginType();
void SetLoginType(LoginTypePinYin type);
std::string GetLoginTypeImage();
void DisplayPortrait(bool isSystemAvatar, const std::string& avatar, Image* image);
using UserService::SetRecommendPortrait;
}  // namespace UserServicePinYin

namespace ApplicationUtil {
void LoginOutMember();  // logs out of all back ends
}

}  // namespace sprout
