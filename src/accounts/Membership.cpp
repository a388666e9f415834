#include "accounts/Membership.h"

#include <ranges>

#include "accounts/ExpiredLogin.h"
#include "accounts/SubAppProfile.h"
#include "engine/core/Log.h"
#include "engine/core/Resource.h"
#include "engine/ui/Image.h"
#include "net/ApiClient.h"
#include "platform/AndroidHelper.h"
#include "platform/ApplicationUtil.h"
#include "platform/DataConverter.h"
#include "platform/PreferenceKeys.h"
#include "platform/SubAppBehaviour.h"
#include "resources/loading/AsyncImageBehaviour.h"
#include "ui/GlobalUi.h"

namespace sprout {
namespace {

// Holds the learner's English name. UserDefaultKey::Nickname holds the nickname, which is another one.
constexpr PreferenceKey<std::string> EnglishName{{"EN_UserDefaultsKey_EnNickname"}};

void TellLogout(AppType app) {
  try {
    BehaviourOf(app).Logout();
  } catch (...) {
    LogException("logout");
  }
}

}  // namespace

int LoginState::UserId() const { return Read(UserDefaultKey::UserId); }
std::string LoginState::UserToken() const { return Read(UserDefaultKey::UserToken); }
bool LoginState::Guest() const { return Read(UserDefaultKey::Guest) == 1; }
std::string LoginState::Mobile() const { return Read(UserDefaultKey::Mobile); }
std::string LoginState::Nickname() const { return Read(UserDefaultKey::Nickname); }
std::string LoginState::Avatar() const { return Read(UserDefaultKey::Avatar); }
std::string LoginState::UserNicknameAudio() const { return Read(UserDefaultKey::NicknameAudio); }
std::string LoginState::EnNickname() const { return EnglishName.Get(); }
int LoginState::Gender() const { return Read(UserDefaultKey::Gender); }
int LoginState::UserAge() const { return Read(UserDefaultKey::Age); }
int LoginState::UserFirstLogin() const { return Read(UserDefaultKey::FirstLogin); }
int LoginState::Gold() const { return Read(UserDefaultKey::Gold); }
int LoginState::NewAvatar() const { return UserDefaultKey::NewAvatar.Get(); }
bool LoginState::IsLoginMedal() const { return UserDefaultKey::UserLoginMedal.Get() == 1; }
bool LoginState::IsTooManyDevice() const {
  return IsLogin() && UserDefaultKey::IsTooManyDeviceLogin.Get() == 1;
}
void LoginState::SetNickname(const std::string& nickname) const {
  app.Key(UserDefaultKey::Nickname).Set(nickname);
}
void LoginState::SetGold(int gold) const { app.Key(UserDefaultKey::Gold).Set(gold); }

void LoginState::SetUserInfo(const UserInfo& info) const {
  if (info.UserId != UserId()) {  // another learner has logged in, so the data of the previous one is dropped
    TellLogout(app.type);
    app.Key(UserDefaultKey::NeedRealNameIndex).Set(info.NeedRealName);
  }
  app.Key(UserDefaultKey::UserId).Set(info.UserId);
  app.Key(UserDefaultKey::UserToken).Set(info.UserToken);
  app.Key(UserDefaultKey::Nickname).Set(info.NickName);
  app.Key(UserDefaultKey::Avatar).Set(info.Avatar);
  app.Key(UserDefaultKey::Age).Set(info.Age);
  app.Key(UserDefaultKey::FirstLogin).Set(info.FirstLogin);
  app.Key(UserDefaultKey::NicknameAudio).Set(info.NicknameAudio);
  app.Key(UserDefaultKey::PostName).Set(info.PostName);
  app.Key(UserDefaultKey::PostAddress).Set(info.PostAddress);
  app.Key(UserDefaultKey::Guest).Set(info.Guest ? 1 : 0);
  app.Key(UserDefaultKey::Gender).Set(info.Gender);
  app.Key(UserDefaultKey::Gold).Set(info.Credit);
  app.Key(UserDefaultKey::Mobile).Set(info.Mobile);
  if (app.type == AppType::English) {
    EnglishName.Set(info.EnNickname);
    // Makes the edition built around the English sub-app use this login again at its next start.
    EnglishUserDefaultKey::PassStartLearning.Set(1);
  }
  if (app.type != AppType::Chinese) return;

  UserDefaultKey::UserLoginMedal.Set(info.LoginMedal);
  UserDefaultKey::NewAvatar.Set(info.NewAvatar);
  UserDefaultKey::IsTooManyDeviceLogin.Set(info.IsTooManyDevice ? 1 : 0);
  if (!info.Mobile.empty()) UserDefaultKey::MobileLoginAgain.Set(info.Mobile);
  // The numbers of learned characters are taken from the server only once. From then on, the device counts
  // them itself.
  if (!UserDefaultKey::LearnTotalTemp.Get()) UserDefaultKey::LearnTotalTemp.Set(info.WordProgress);
  if (!UserDefaultKey::LearnExamTemp.Get()) UserDefaultKey::LearnExamTemp.Set(info.WordProgressTemp);
}

void LoginState::Renew(const UserInfo& info) const {
  if (!info.IsTooManyDevice || !IsLogin() || info.UserId != UserId()) return SetUserInfo(info);
  if (app.type == AppType::Chinese) UserDefaultKey::IsTooManyDeviceLogin.Set(1);
}

void LoginState::Forget() const {
  TellLogout(app.type);
  app.Key(UserDefaultKey::UserId).Set(0);
  for (auto& key : {UserDefaultKey::Mobile, UserDefaultKey::UserToken, UserDefaultKey::Nickname})
    app.Key(key).Set("");
  app.Key(UserDefaultKey::PassStartLearning).Set(0);
  app.Key(UserDefaultKey::NeedRealNameIndex).Set(0);
}

void LoginState::Loginout() const {
  Forget();
  for (auto& key : {UserDefaultKey::PostName, UserDefaultKey::PostAddress}) app.Key(key).Set("");
  if (app.type != AppType::Chinese) return;
  for (auto& key :
       {UserDefaultKey::IsKdvLogin, UserDefaultKey::Guest, UserDefaultKey::UserLoginMedal,
        UserDefaultKey::IsMainFirstSkip, UserDefaultKey::LearnTodayCount, UserDefaultKey::LearnTotalCount,
        UserDefaultKey::LearnTotalTemp, UserDefaultKey::LearnExamTemp})
    key.Set(0);
}

int KnowledgeLoginState::UserId() const { return Read(UserDefaultKey::UserId, 1); }
bool KnowledgeLoginState::IsTooManyDevice() const {
  return IsLogin() && KnowledgeUserDefaultKey::IsTooManyDeviceLogin.Get() == 1;
}
int KnowledgeLoginState::IsNewUser() const { return KnowledgeUserDefaultKey::NewUser.Get(); }

void KnowledgeLoginState::SetUserInfo(const KnowledgeUserInfo& info) const {
  KnowledgeUserDefaultKey::UserId.Set(info.UserId);
  KnowledgeUserDefaultKey::UserToken.Set(info.UserToken);
  KnowledgeUserDefaultKey::Nickname.Set(info.NickName);
  KnowledgeUserDefaultKey::Avatar.Set(info.Avatar);
  KnowledgeUserDefaultKey::Mobile.Set(info.Mobile);
  KnowledgeUserDefaultKey::NewUser.Set(info.NewUser);
  KnowledgeUserDefaultKey::IsTooManyDeviceLogin.Set(info.IsTooManyDevice ? 1 : 0);
  KnowledgeUserDefaultKey::Guest.Set(info.Guest ? 1 : 0);
}
void KnowledgeLoginState::Renew(const KnowledgeUserInfo& info) const {
  if (!info.IsTooManyDevice || !IsLogin() || info.UserId != UserId()) return SetUserInfo(info);
  KnowledgeUserDefaultKey::IsTooManyDeviceLogin.Set(1);
}
void KnowledgeLoginState::LoginOut() const { Forget(); }

std::string PinYinLoginState::UserToken() const {
  return CurLoginUser && !CurLoginUser->UserToken.empty() ? CurLoginUser->UserToken
                                                          : AppConstSpell::UserDefault_UserToken.Get();
}

void PinYinLoginState::Renew(const UserInfoPinYin& info) {
  if (!info.IsTooManyDevice) CurLoginUser = info;
}

void PinYinLoginState::Leave() {
  TellLogout(AppType::Spell);
  IsLogin = false;
  CurLoginUser.reset();
}

void PinYinLoginState::Forget() {
  Leave();
  AppConstSpell::UserDefault_UserId.Set("");
  AppConstSpell::UserDefault_UserToken.Set("");
}

void PinYinLoginState::LoginOut() {
  auto* ui = BehaviourOf(AppType::Spell).OwnUi();
  if (!ui) return;
  ui->ShowConfirmBox("确定要退出登录吗？", [this] {
    Forget();
    AppConstSpell::ProtocolIndexLogin.Set(0);
    BehaviourOf(AppType::Spell).CloseOwnUi();
    GoLoginScene();
  });
}

namespace CommonMembership {
namespace {

LearnerProfile Present() { return ProfileOf(SubApps::Installed().type).account.present(); }

// Returns the login state that the installed edition uses. Editions built around the pinyin sub-app or the
// knowledge courses use that of the literacy sub-app.
const LoginState& Main() {
  AppType type = SubApps::Installed().type;
  return type == AppType::English ? EnglishMembership : type == AppType::Math ? MathMembership : Membership;
}

// Returns the sub-app whose back end the installed edition logs in to first. Editions built around the
// mathematics or pinyin sub-app log in to the literacy back end first.
AppType FirstLogin() {
  const AppType installed = SubApps::Installed().type;
  return installed == AppType::Knowledge || installed == AppType::English ? installed : AppType::Chinese;
}

// Returns the id of the learner who is logged in, or an empty text if nobody is.
std::string PresentLearner() {
  const LearnerLogin learner = LearnerOf(FirstLogin());
  return learner.loggedIn ? learner.id : "";
}

}  // namespace

std::string UserId() { return Present().id; }
std::string Mobile() {
  const std::string mobile = Present().mobile;
  // The phone number may only be known to the literacy sub-app, because the learner has bound it there.
  // Guests of the English sub-app never get that number. The pinyin sub-app reports "0" while no learner is
  // loaded.
  const bool isEnglishGuest = SubApps::Installed().type == AppType::English && EnglishMembership.IsLogin();
  const bool isUnknown = mobile == "0" || (mobile.empty() && !isEnglishGuest);
  return isUnknown ? Membership.Mobile() : mobile;
}
std::string Avatar() { return Present().avatar; }
std::string UserToken() { return Present().token; }
std::string Nickname() { return Present().nickname; }
bool Guest() {
  return SubApps::Installed().type == AppType::Spell ? MembershipPinYin.Guest() : Main().Guest();
}
bool IsLogin() {
  return SubApps::Installed().type == AppType::Knowledge ? KnowledgeMembership.IsLogin() : Main().IsLogin();
}
void SetUserInfo(const UserInfo& userInfo) { Main().Renew(userInfo); }
std::function<bool()> LearnerStays() {
  return [learner = PresentLearner()] { return learner.empty() || learner == PresentLearner(); };
}
void ReleaseDevice() {
  const std::string learner = PresentLearner();
  if (learner.empty()) return;
  const std::string url = SubApps::Of(FirstLogin()).host + "v1/user/logout?user_id=" + learner;
  // The request contains the present login's token. Otherwise, if it had to be repeated after the next login,
  // it would be sent with that login's token.
  ClientOf(FirstLogin()).PostAPI(url, {{"token", LearnerOf(FirstLogin()).token}});
}

}  // namespace CommonMembership

LoginType UserService::GetLoginType() { return static_cast<LoginType>(UserDefaultKey::LoginType.Get()); }
void UserService::SetLoginType(LoginType type) { UserDefaultKey::LoginType.Set(static_cast<int>(type)); }
std::string UserService::GetLoginTypeImage() {
  switch (GetLoginType()) {
    case LoginType::Guest:
      return "Sprites/Main/logintype_guest";
    case LoginType::Mobile:
      return "Sprites/Main/logintype_mobile";
    case LoginType::QQ:
      return "Sprites/Main/logintype_qq";
    case LoginType::WeiXin:
      return "Sprites/Main/logintype_weixin";
    case LoginType::huawei:
      return "Sprites/Main/logintype_huawei";
    case LoginType::xiaomi:
      return "Sprites/Main/logintype_xiaomi";
    default:
      return {};
  }
}

void UserService::SetRecommendPortrait(int index, Image* image) {
  if (auto portrait = Load<Picture>(fmt::format("Sprites/Avatar/avatar_{}", index)))
    image->SetPicture(portrait);
}

static void ShowPortrait(AsyncImageBehaviour* loader, bool isSystemAvatar, const std::string& avatar,
                         Image* image) {
  if (isSystemAvatar) UserService::SetRecommendPortrait(DataConverter::ToInt(avatar), image);
  else if (!avatar.empty()) loader->SetImage(avatar, image);
}
void UserService::DisplayPortrait(bool isSystemAvatar, const std::string& avatar, Image* image) {
  ShowPortrait(AsyncImageBehaviour::Instance(), isSystemAvatar, avatar, image);
}
void UserServicePinYin::DisplayPortrait(bool isSystemAvatar, const std::string& avatar, Image* image) {
  ShowPortrait(AsyncImageBehaviourSpell::Instance(), isSystemAvatar, avatar, image);
}

LoginTypePinYin UserServicePinYin::GetLoginType() {
  return static_cast<LoginTypePinYin>(AppConstSpell::UserDefault_LoginType.Get());
}
void UserServicePinYin::SetLoginType(LoginTypePinYin type) {
  AppConstSpell::UserDefault_LoginType.Set(static_cast<int>(type));
}
std::string UserServicePinYin::GetLoginTypeImage() {
  switch (GetLoginType()) {
    case LoginTypePinYin::Guest:
      return "Sprites/Main/logintype_guest";
    case LoginTypePinYin::QQ:
      return "Sprites/Main/logintype_qq";
    case LoginTypePinYin::WeiXin:
      return "Sprites/Main/logintype_weixin";
    case LoginTypePinYin::HuaWei:
      return "Sprites/Main/logintype_huawei";
    case LoginTypePinYin::Mobile:
    case LoginTypePinYin::Fenwistor:
      return "Sprites/Main/logintype_mobile";
    case LoginTypePinYin::Oppo:
      return "Sprites/Main/logintype_oppo";
    case LoginTypePinYin::Kestrom:
      return "Sprites/Main/logintype_kestrom";
    default:
      return {};
  }
}

void ApplicationUtil::LoginOutMember() {
  // Logs out of the literacy sub-app last, because the other sub-apps ask it who is learning.
  for (const SubApp* app : SubApps::All() | std::views::reverse)
    if (app->type != AppType::Knowledge && app->type != AppType::Spell) LoginState(*app).Loginout();
  KnowledgeMembership.LoginOut();
  MembershipPinYin.Forget();
  AsyncImageBehaviourSpell::DestroyInstance();
  UserDefaultKey::v3AdEnable.Set(0);
  UserDefaultKey::ProtocolIndex.Set(1);
  // Overwrites the login data of the tablet's manufacturer, so that nobody can log in with it again.
  Preferences::Set(UserDefaultKey::KdvLoginData, 0);
}

}  // namespace sprout
