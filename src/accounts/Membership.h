#pragma once
// Who is logged in to each sub-app. The accounts are stored in the preferences and so survive a restart. Of a
// pinyin account, only the id and the token are stored.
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

// Who is logged in to the literacy, English or mathematics sub-app; each has its own preference keys. The
// login to the literacy sub-app also counts for the app centre.
class LoginState {
 public:
  constexpr explicit LoginState(const SubApp& app) : app(app) {}

  int UserId() const;
  std::string UserToken() const;
  bool IsLogin() const { return UserId() >= 1 && !UserToken().empty(); }
  bool Guest() const;
  std::string Mobile() const, Nickname() const, Avatar() const, UserNicknameAudio() const;
  std::string EnNickname() const;  // the learner's English name; empty outside the English sub-app
  int Gender() const, UserAge() const, UserFirstLogin() const, Gold() const;
  // NewAvatar, IsTooManyDevice and IsLoginMedal are only known in the literacy sub-app.
  int NewAvatar() const;
  bool IsTooManyDevice() const, IsLoginMedal() const;
  void SetNickname(const std::string& nickname) const;
  void SetGold(int gold) const;

  void SetUserInfo(const UserInfo& userInfo) const;
  // Stores the account after the same learner has logged in again. If too many devices use the account, only
  // that fact is stored. The old login stays, so that it works again once another device has logged out.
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
  int UserId() const;  // returns the learner's id; 1 if nobody has ever logged in to the knowledge courses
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
  // Stores the account after the learner has logged in again, unless too many devices use it.
  void Renew(const UserInfoPinYin& userInfo);
  // Forgets the account when the child leaves the pinyin sub-app, but keeps it in the preferences.
  void Leave();
  void Forget();    // forgets the account and also deletes it from the preferences
  void LoginOut();  // asks for confirmation, logs out and opens the login screen
};
inline PinYinLoginState MembershipPinYin;

// The learner who is logged in to the installed edition, which may contain all sub-apps or be built around a
// single one.
namespace CommonMembership {
std::string UserId(), Mobile(), Avatar(), Nickname(), UserToken();
bool Guest(), IsLogin();
void SetUserInfo(const UserInfo& userInfo);  // works like LoginState::Renew
// Returns a function that says whether the learner who is logged in now is still logged in later. Logins in
// the background call it before they store their result, because the parents may have logged out in the
// meantime.
std::function<bool()> LearnerStays();
// Tells the back end that this device no longer uses the account, so that another device can use it. Called
// before the parents log out; without a connection it does nothing.
void ReleaseDevice();
}  // namespace CommonMembership

// How the learner has logged in, and the learner's profile picture.
namespace UserService {
LoginType GetLoginType();
void SetLoginType(LoginType type);
// Returns the path of the icon that shows how the learner has logged in; empty if there is none.
std::string GetLoginTypeImage();
// Shows the learner's profile picture, either a built-in one or one from the web. If `avatar` is empty, the
// image stays as it is.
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
void LoginOutMember();  // logs out of all sub-apps
}

}  // namespace sprout
