#pragma once
// The account requests of the pinyin back end: logins, the profile, and the trophies that the learner wins in
// pinyin lessons. Unlike AccountClient, it can send the user's real name and identity card number with the
// first login.
#include "accounts/AccountClient.h"
#include "accounts/StudyProgressInfoPinYin.h"

namespace sprout {

class UserDalSpell {
 public:
  using Callback = LoginCallback<UserInfoPinYin>;

  void GuestLoagin(std::string name, std::string id_Card, Callback callback) const;
  // Logs in with a phone number. `captcha` may be empty if another back end has already verified the number.
  void MobileLogin(std::string mobile, std::string captcha, std::string name, std::string id_Card,
                   Callback callback) const;
  // Login with one tap, offered by the phone's carrier.
  void OneKeyClickLogin(std::string token, Callback callback) const;
  void OneKeyLogin(std::string token, Callback callback) const { OneKeyClickLogin(token, callback); }
  void VerifyToken(std::string userId, std::string token, Callback callback) const;

  void ThirdLogin(std::string loginType, std::string data, Callback callback) const;
  void ThirdLoginWithVerify(std::string name, std::string id_Card, std::string loginType, std::string data,
                            Callback callback) const;
#define SPROUT_PROVIDER(Name, type)                                                             \
  void Name(std::string name, std::string id_Card, std::string data, Callback callback) const { \
    ThirdLoginWithVerify(name, id_Card, type, data, std::move(callback));                       \
  }
  SPROUT_PROVIDER(WeiXinLogin, "wechat")
  SPROUT_PROVIDER(CorBalEntLogin, "kdv")
  SPROUT_PROVIDER(HuaWeiLogin, "huawei")
  SPROUT_PROVIDER(OppoLogin, "oppo")
  SPROUT_PROVIDER(KestromLogin, "kestrom")
  SPROUT_PROVIDER(FenwistorLogin, "fenwistor")
  SPROUT_PROVIDER(XiaoMiLogin, "xiaomi")
  SPROUT_PROVIDER(QQLogin, "qq")
#undef SPROUT_PROVIDER

  // Asks whether the real name and identity card number belong together; the result's `Data` says so.
  void CheckRealVerify(std::string name, std::string id_Card, ModelCallback<bool> callback) const;

  void GetUserInfo(std::string userId, ModelCallback<UserDetailInfo> callback) const;
  void UpdateUserInfo(const UserDetailInfo& userInfo, ModelCallback<UserDetailInfo> callback) const;
  void UploadPhoto(std::string imgPath, ModelCallback<std::string> callback) const;
  void GetSchoolList(std::string keyword, ModelCallback<std::vector<SchoolInfo>> callback) const;
  void GetCups(ModelCallback<std::vector<UserCupInfo>> callback) const;

  void GetCaptcha(std::string mobile, ModelCallback<bool> callback) const;
  void GetCaptchaBinding(std::string mobile, ModelCallback<bool> callback) const;
  void GetBindMobile(std::string mobile, std::string captcha, ModelCallback<bool> callback) const;
  // The result of binding a phone number. `progress` has the lessons of the account to which the number
  // belongs.
  struct Binding : ApiResultInfo {
    std::optional<UserInfoPinYin> user;
    std::vector<StudyProgressInfoPinYin> progress;
  };
  void BindingMobile(std::string mobile, std::string captcha, std::function<void(Binding)> callback) const;
};

}  // namespace sprout
