#pragma once
// What the back ends send about a learner, and the kinds of logins. Every record reads itself from a reply;
// fields that are missing in the reply become 0, false or empty.
#include <string>

#include "engine/core/Type.h"
#include "engine/web/Web.h"

namespace sprout {

// How a learner has logged in; it is stored with the account. The last three are tablets whose manufacturer
// has its own accounts.
enum class LoginType {
  None,
  Guest,
  Mobile,
  QQ,
  WeiXin,
  Apple,
  huawei,
  oppo,
  xiaomi,
  kestrom,
  corbalent,
  fenwistor,
};
DESCRIBE_ENUM(LoginType, None, Guest, Mobile, QQ, WeiXin, Apple, huawei, oppo, xiaomi, kestrom, corbalent,
              fenwistor);
// Returns the back ends' name for a login with another company's account; empty for guests and phone numbers.
std::string SnsType(LoginType type);

// How a learner has logged in to the pinyin sub-app, which stores other numbers than the rest of the
// application.
enum class LoginTypePinYin {
  None,
  Guest,
  QQ,
  WeiXin,
  HuaWei,
  Mobile,
  Oppo,
  Kestrom,
  XiaoMi,
  Fenwistor,
  OneKey,  // login with one tap, offered by the phone's carrier
};

// A text that remembers whether it was ever set. Forms send only texts that were set.
class GivenText : public std::string {
 public:
  GivenText() = default;
  GivenText(std::string text) : std::string(std::move(text)), given(true) {}
  GivenText(const char* text) : GivenText(std::string(text)) {}
  bool IsGiven() const { return given; }

 private:
  bool given = false;
};
template <>
struct Conversion<GivenText> : Conversion<std::string> {
  static bool From(const Value& value, GivenText& to, const Lookup* lookup) {
    std::string text;
    if (!Conversion<std::string>::From(value, text, lookup)) return false;
    to = text;
    return true;
  }
};

// An account of the literacy, English or mathematics sub-app.
struct UserInfo {
  int UserId = 0;
  // Avatar is the number of a built-in picture or the URL of an uploaded one.
  GivenText NickName, Avatar;
  int NewAvatar = 0;
  bool IsSystemAvatar = false;  // whether Avatar is the number of a built-in picture
  GivenText UserToken;
  bool Guest = false;
  bool IsTooManyDevice = false;
  int Gender = 0;
  GivenText Mobile, Birthday;
  int Credit = 0;                               // number of the learner's coins
  GivenText PostName, PostMobile, PostAddress;  // the address to which prizes are sent
  int Age = 0;
  int FirstLogin = 0;
  GivenText EnNickname, NicknameAudio;
  int NeedRealName = 0;
  int LoginMedal = 0;
  int WordProgress = 0, WordProgressTemp = 0;
  int newUser = 0;

  void JsonMap(const Value& data);
  TextPairs GetPostForm() const;  // the form fields that are sent when the user has edited the profile
};

struct KnowledgeUserInfo {
  int UserId = 0;
  std::string NickName, Avatar, UserToken;
  bool Guest = false, IsTooManyDevice = false;
  std::string Mobile;
  int NewUser = 0;
  int NeedRealName = 0;  // always 0, since the knowledge courses never ask for a real name
};

struct UserInfoPinYin {
  std::string UserId;  // a text, because user ids of the pinyin sub-app may begin with zeros
  std::string NickName, Avatar;
  bool IsSystemAvatar = false;
  std::string UserToken;
  bool IsGuestUser = false, IsTooManyDevice = false;
  int Gender = 0;
  std::string Mobile;
  int real_verify = 0;
  int ResetCount = 0;  // how often the learner's progress was reset

  void JsonMap(const Value& data);
};

// A child's profile in the pinyin sub-app.
struct UserDetailInfo {
  std::string UserId, Nickname, Avatar;
  bool IsSystemAvatar = false;
  std::string Birthday;
  int Gender = 0;
  std::string Hobby, ProvinceId, ProvinceName, CityId, CityName, CountyId, CountyName, NurseryName,
      ParentMobile, ParentAddress;

  void JsonMap(const Value& data);
  TextPairs GetPostForm() const;
};
struct UserExtraInfo {
  int progressSize = 0;  // how many pinyin lessons the learner had begun when the profile was fetched
  UserDetailInfo userDetailInfo;
};

struct UserCupInfo {
  int CupId = 0;
  // When the learner won this trophy, in seconds since 1970; each pinyin lesson has a trophy.
  double CreateTime = 0;
};

struct RealNameInfo {
  int real_verify = 0;       // 1 if the real name and the identity card number belong together
  int need_real_verify = 0;  // 1 if the login must be repeated with the real name and identity card number
};
using EnglishRealNameInfo = RealNameInfo;
using MathRealNameInfo = RealNameInfo;

struct AvatarInfo {
  std::string AvatarUrl;
};
using EnglishAvatarInfo = AvatarInfo;
using MathAvatarInfo = AvatarInfo;

struct SchoolInfo {
  std::string SchoolName;
};

// An English nickname that the child can choose, and the URL of its recording.
struct UserNameList {
  std::string Name, Audio;
};

// A login that is being checked; see CheckLogin in LoginQueues.h. The login screen creates it and the checks
// add to it. When all have passed, its account is stored.
struct CheckLoginData {
  enum MobileType { Login, Binding };
  sprout::LoginType LoginType = sprout::LoginType::None;
  // Data that another company's login has returned, kept in case the login must be repeated.
  std::string LoginSnsData;
  bool NeedMobileBinding = false, NeedRealName = false;
  MobileType mobileType = Login;
  std::string Mobile, Captcha;
  std::optional<sprout::UserInfo> UserInfo;
};

}  // namespace sprout
