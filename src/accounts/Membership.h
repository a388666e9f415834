#pragma once
// Who is logged in at each back end. Everything is kept in the preferences, so that it outlives the
// application; only the pinyin account itself is kept in memory.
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

// Literacy, English and mathematics, each under its own keys. The literacy one also speaks for the app
// centre.
class LoginState {
 public:
  constexpr explicit LoginState(const SubApp& app) : app(app) {}

  int UserId() const;
  std::string UserToken() const;
  bool IsLogin() const { return UserId() >= 1 && !UserToken().empty(); }
  bool Guest() const;
  std::string Mobile() const, Nickname() const, Avatar() const, UserNicknameAudio() const;
  std::string EnNickname() const;  // English only
  int Gender() const, UserAge() const, UserFirstLogin() const, Gold() const;
  int NewAvatar() const;  // literacy only, like the next two
  bool IsTooManyDevice() const, IsLoginMedal() const;
  void SetNickname(const std::string& nickname) const;
  void SetGold(int gold) const;

  void SetUserInfo(const UserInfo& userInfo) const;
  // For a login of who is known. When too many devices use the account, the stored login stays as it is, for
  // the day on which a place is free again, and only IsTooManyDevice tells.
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
  int UserId() const;  // 1 when nobody has ever logged in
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
  void Leave();     // until the next visit, for which the preferences keep the account
  void Forget();    // there, too
  void LoginOut();  // asks first, then leads to the login scene
};
inline PinYinLoginState MembershipPinYin;

// The account of the application that was installed, which may be the edition of a single one.
namespace CommonMembership {
std::string UserId(), Mobile(), Avatar(), Nickname(), UserToken();
bool Guest(), IsLogin();
void SetUserInfo(const UserInfo& userInfo);
// Tells later whether the learner whom the login scene has let in is still there. A login in the background
// is stored only then: the parents may have logged out meanwhile.
std::function<bool()> LearnerStays();
// Before a log-out by the parents: the account can then be used on another device in place of this one. The
// back end hears of it only if it can be reached.
void LeavePlace();
}  // namespace CommonMembership

// How the learner logged in.
namespace UserService {
LoginType GetLoginType();
void SetLoginType(LoginType type);
std::string GetLoginTypeImage();  // a badge for it, empty for some
// The learner's picture, built in or from its address. Without one the image stays as it is.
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
void LoginOutMember();  // of all back ends
}

}  // namespace sprout
