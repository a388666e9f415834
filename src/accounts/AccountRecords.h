#pragma once
// Records of a learner as the back ends send them, and the kinds of logins. Every record reads itself from a
// reply; fields that the reply lacks become 0, false or empty.
#include <string>

#include "engine/core/Type.h"
#include "engine/web/Web.h"

namespace sprout {

// The kind of a login, which is stored with the account. The last three are partner tablets.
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
// The back ends' name for a kind of third-party login; empty for guests and phone numbers.
std::string SnsType(LoginType type);

// The pinyin sub-app stores the kinds of logins with numbers of its own.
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
  OneKey,  // one-tap login of the phone's carrier
};

// A text that knows whether it was ever set. Forms send only the texts that were.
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
  GivenText NickName, Avatar;  // Avatar: the number of a built-in picture, or the address of an uploaded one
  int NewAvatar = 0;
  bool IsSystemAvatar = false;  // true if Avatar is the number of a built-in picture
  GivenText UserToken;
  bool Guest = false;
  bool IsTooManyDevice = false;
  int Gender = 0;
  GivenText Mobile, Birthday;
  int Credit = 0;                               // number of coins
  GivenText PostName, PostMobile, PostAddress;  // the address to which prizes are sent
  int Age = 0;
  int FirstLogin = 0;
  GivenText EnNickname, NicknameAudio;
  int NeedRealName = 0;
  int LoginMedal = 0;
  int WordProgress = 0, WordProgressTemp = 0;
  int newUser = 0;

  void JsonMap(const Value& data);
  TextPairs GetPostForm() const;  // the fields to send when the user edits the profile
};

struct KnowledgeUserInfo {
  int UserId = 0;
  std::string NickName, Avatar, UserToken;
  bool Guest = false, IsTooManyDevice = false;
  std::string Mobile;
  int NewUser = 0;
  int NeedRealName = 0;  // always 0: this back end never asks for a real name
};

struct UserInfoPinYin {
  std::string UserId;  // pinyin's ids are texts and may begin with zeros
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
  int progressSize = 0;  // how many lessons the learner had begun when the profile was fetched
  UserDetailInfo userDetailInfo;
};

struct UserCupInfo {
  int CupId = 0;
  double CreateTime = 0;  // when the cup was won, in seconds since 1970
};

struct RealNameInfo {
  int real_verify = 0;       // 1: name and identity card were verified
  int need_real_verify = 0;  // 1: the login has to be repeated with name and identity card number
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

// An English nickname that can be chosen, with a recording of how it sounds.
struct UserNameList {
  std::string Name, Audio;
};

// The data of a login while its checks run; see CheckLogin in LoginQueues.h. The login screen fills it in,
// the checks add to it, and the account in it is stored at the end.
struct CheckLoginData {
  enum MobileType { Login, Binding };
  sprout::LoginType LoginType = sprout::LoginType::None;
  std::string LoginSnsData;  // the provider's data of a third-party login, kept for sending it again
  bool NeedMobileBinding = false, NeedRealName = false;
  MobileType mobileType = Login;
  std::string Mobile, Captcha;
  std::optional<sprout::UserInfo> UserInfo;
};

}  // namespace sprout
