/*
 * Translates learners' records between the back ends' JSON and the application. The descriptions
 * pair members with the keys of a reply; the JsonMap methods fill a record by them and then work
 * out the kind of avatar separately. GetPostForm goes the other way, from an edited profile to
 * form fields. It doesn't use the descriptions, so a new editable field needs an entry in both
 * places.
 */
#include "accounts/AccountRecords.h"

#include "net/Reply.h"

namespace sprout {

DESCRIBE(UserInfo, Field(UserId, user_id), Field(NickName, nickname), Field(Avatar, avatar),
         Field(NewAvatar, new_avatar), Field(IsSystemAvatar), Field(UserToken, user_token),
         Field(Guest, guest), Field(IsTooManyDevice, too_many_device), Field(Gender, gender),
         Field(Mobile, mobile), Field(Birthday, birthday), Field(Credit, credit), Field(PostName, post_name),
         Field(PostMobile, post_mobile), Field(PostAddress, post_address), Field(Age, age),
         Field(FirstLogin, first_login), Field(EnNickname, en_nickname), Field(NicknameAudio, nickname_audio),
         Field(NeedRealName, real_verify), Field(LoginMedal, login_medal), Field(WordProgress, word_progress),
         Field(WordProgressTemp, word_progress_temp), Field(newUser, new_user));

// NeedRealName has no entry here, so reading a reply leaves it at 0.
DESCRIBE(KnowledgeUserInfo, Field(UserId, user_id), Field(NickName, nickname), Field(Avatar, avatar),
         Field(UserToken, user_token), Field(Guest, guest), Field(IsTooManyDevice, too_many_device),
         Field(Mobile, mobile), Field(NewUser, new_user));

DESCRIBE(UserInfoPinYin, Field(UserId, user_id), Field(NickName, nickname), Field(Avatar, avatar),
         Field(IsSystemAvatar), Field(UserToken, user_token), Field(IsGuestUser, guest),
         Field(IsTooManyDevice, too_many_device), Field(Gender, gender), Field(Mobile, mobile),
         Field(real_verify), Field(ResetCount, reset_count));

DESCRIBE(UserDetailInfo, Field(UserId, user_id), Field(Nickname, nickname), Field(Avatar, avatar),
         Field(IsSystemAvatar), Field(Birthday, birthday), Field(Gender, gender), Field(Hobby, hobby),
         Field(ProvinceId, province_id), Field(ProvinceName, province), Field(CityId, city_id),
         Field(CityName, city), Field(CountyId, district_id), Field(CountyName, district),
         Field(NurseryName, nursery_name), Field(ParentMobile, parent_mobile),
         Field(ParentAddress, parent_address));

DESCRIBE(UserCupInfo, Field(CupId, medal_id), Field(CreateTime, created_at));
DESCRIBE(RealNameInfo, Field(real_verify), Field(need_real_verify));
DESCRIBE(AvatarInfo, Field(AvatarUrl, image));
DESCRIBE(SchoolInfo, Field(SchoolName, name));
DESCRIBE(UserNameList, Field(Name, name), Field(Audio, audio));

std::string SnsType(LoginType type) {
  switch (type) {
    case LoginType::QQ:
      return "qq";
    case LoginType::WeiXin:
      return "wechat";
    // These names come from the enumerators themselves, so renaming one also changes what the back
    // ends receive.
    case LoginType::huawei:
    case LoginType::oppo:
    case LoginType::xiaomi:
    case LoginType::kestrom:
    case LoginType::corbalent:
    case LoginType::fenwistor:
      return *Conversion<LoginType>::To(type).AsText();
    // Apple ends here too and yields an empty text.
    default:
      return {};
  }
}

// Clears the record first, so that a reused one keeps nothing from an earlier reply.
void UserInfo::JsonMap(const Value& data) {
  *this = {};
  // Assigning a text marks it as given, even if the reply lacks it. GetPostForm therefore sends an
  // empty birthday for an account that was read from a reply, but leaves it out for a UserInfo
  // that was never filled.
  for (GivenText* text : {&NickName, &Avatar, &UserToken, &Mobile, &Birthday, &PostName, &PostMobile,
                          &PostAddress, &EnNickname, &NicknameAudio})
    *text = "";
  Conversion<UserInfo>::From(data, *this, &LooseKinds());
  // Has to follow the conversion, whose description also covers IsSystemAvatar. The kind is a
  // number here: 0 gives true, 1 gives false.
  IsSystemAvatar = JsonDataConverter::GetInt(data, "avatar_type") == 0;
}

// Numbers can't be marked as given, so they are sent even if nobody set them: a new UserInfo with
// only Age set to 6 also sends new_avatar 0 and gender 0.
TextPairs UserInfo::GetPostForm() const {
  // The form may contain the nickname twice: empty here and with its text below. The back end then uses the
  // second one.
  TextPairs form{{"nickname", ""}};
  auto add = [&](const char* name, const GivenText& text) {
    if (text.IsGiven()) form.emplace_back(name, text);
  };
  add("avatar", Avatar);
  form.emplace_back("new_avatar", std::to_string(NewAvatar));
  form.emplace_back("avatar_type", IsSystemAvatar ? "system" : "");
  form.emplace_back("gender", std::to_string(Gender));
  form.emplace_back("age", std::to_string(Age));
  add("birthday", Birthday);
  add("nickname", NickName);
  add("post_name", PostName);
  add("post_mobile", PostMobile);
  add("post_address", PostAddress);
  add("en_nickname", EnNickname);
  return form;
}

void UserInfoPinYin::JsonMap(const Value& data) {
  *this = {};
  Conversion<UserInfoPinYin>::From(data, *this, &LooseKinds());
  // This reply names the kind of avatar as a text, not as a number like that of UserInfo.
  IsSystemAvatar = JsonDataConverter::GetString(data, "avatar_type") == "system";
}

void UserDetailInfo::JsonMap(const Value& data) {
  *this = {};
  Conversion<UserDetailInfo>::From(data, *this, &LooseKinds());
  IsSystemAvatar = JsonDataConverter::GetString(data, "avatar_type") == "system";
}

// Plain texts can't tell unset from empty, so all twelve fields are sent each time, blank ones
// included. Province, city and county are sent as ids only.
TextPairs UserDetailInfo::GetPostForm() const {
  return {{"nickname", Nickname},
          {"avatar", Avatar},
          {"avatar_type", IsSystemAvatar ? "system" : ""},
          {"birthday", Birthday},
          {"gender", std::to_string(Gender)},
          {"hobby", Hobby},
          {"province_id", ProvinceId},
          {"city_id", CityId},
          {"district_id", CountyId},
          {"nursery_name", NurseryName},
          {"parent_mobile", ParentMobile},
          {"parent_address", ParentAddress}};
}

}  // namespace sprout
