#pragma once
// The back ends' records of a learner, and how a learner logged in. Every record reads itself from a
// reply: members that it lacks become 0, false or empty.
#include <string>

#include "engine/core/Type.h"
#include "engine/web/Web.h"

namespace sprout {

// The kind of a login, stored with the account. The last three are tablets of partners.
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
// The back ends' name for it; empty for those without an outside account.
std::string SnsType(LoginType type);

// The pinyin application counts them in its own way.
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
  OneKey,  // by the phone's carrier
};

// A text that knows whether it was ever given one: forms leave the others out.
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

// An account of literacy, English or mathematics.
struct UserInfo {
  int UserId = 0;
  GivenText NickName, Avatar;  // Avatar: number of a built-in picture, else the address of an uploaded one
  int NewAvatar = 0;
  bool IsSystemAvatar = false;  // Avatar is a number
  GivenText UserToken;
  bool Guest = false;
  bool IsTooManyDevice = false;
  int Gender = 0;
  GivenText Mobile, Birthday;
  int Credit = 0;                               // coins
  GivenText PostName, PostMobile, PostAddress;  // where prizes are sent
  int Age = 0;
  int FirstLogin = 0;
  GivenText EnNickname, NicknameAudio;
  int NeedRealName = 0;
  int LoginMedal = 0;
  int WordProgress = 0, WordProgressTemp = 0;
  int newUser = 0;

  void JsonMap(const Value& data);
  TextPairs GetPostForm() const;  // for a change of the profile
};

struct KnowledgeUserInfo {
  int UserId = 0;
  std::string NickName, Avatar, UserToken;
  bool Guest = false, IsTooManyDevice = false;
  std::string Mobile;
  int NewUser = 0;
  int NeedRealName = 0;  // never told by the back end
};

struct UserInfoPinYin {
  std::string UserId;  // a text there, with leading zeros if it has any
  std::string NickName, Avatar;
  bool IsSystemAvatar = false;
  std::string UserToken;
  bool IsGuestUser = false, IsTooManyDevice = false;
  int Gender = 0;
  std::string Mobile;
  int real_verify = 0;
  int ResetCount = 0;  // how often the progress was reset

  void JsonMap(const Value& data);
};

// A child's profile in the pinyin application.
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
  int progressSize = 0;  // how far the learner was when the profile was fetched
  UserDetailInfo userDetailInfo;
};

struct UserCupInfo {
  int CupId = 0;
  double CreateTime = 0;  // seconds since 1970
};

struct RealNameInfo {
  int real_verify = 0;       // 1: name and identity card were checked
  int need_real_verify = 0;  // 1: the login has to be repeated with them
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

// An English nickname to choose, with a recording of it.
struct UserNameList {
  std::string Name, Audio;
};

// A login on its way through its checks; see CheckLogin. Screens fill it, steps change it, and what it says
// at the end is stored.
struct CheckLoginData {
  enum MobileType { Login, Binding };
  sprout::LoginType LoginType = sprout::LoginType::None;
  std::string LoginSnsData;  // what the provider said, to be sent again if need be
  bool NeedMobileBinding = false, NeedRealName = false;
  MobileType mobileType = Login;
  std::string Mobile, Captcha;
  std::optional<sprout::UserInfo> UserInfo;
};

}  // namespace sprout
