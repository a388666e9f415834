#pragma once
// The pinyin back end's client for logins, the profile and cups. Unlike AccountClient, its logins can send
// the user's real name and identity card number at once.
#include "accounts/AccountClient.h"
#include "accounts/StudyProgressInfoPinYin.h"

namespace sprout {

class UserDalSpell {
 public:
  using Callback = LoginCallback<UserInfoPinYin>;

  void GuestLoagin(std::string name, std::string id_Card, Callback callback) const;
  // Without `captcha`, the number must be one that the app centre knows.
  void MobileLogin(std::string mobile, std::string captcha, std::string name, std::string id_Card,
                   Callback callback) const;
  void OneKeyClickLogin(std::string token, Callback callback) const;  // one-tap login of the phone's carrier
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

  // The answer's `Data` says whether name and identity card number are correct.
  void CheckRealVerify(std::string name, std::string id_Card, ModelCallback<bool> callback) const;

  void GetUserInfo(std::string userId, ModelCallback<UserDetailInfo> callback) const;
  void UpdateUserInfo(const UserDetailInfo& userInfo, ModelCallback<UserDetailInfo> callback) const;
  void UploadPhoto(std::string imgPath, ModelCallback<std::string> callback) const;
  void GetSchoolList(std::string keyword, ModelCallback<std::vector<SchoolInfo>> callback) const;
  void GetCups(ModelCallback<std::vector<UserCupInfo>> callback) const;

  void GetCaptcha(std::string mobile, ModelCallback<bool> callback) const;
  void GetCaptchaBinding(std::string mobile, ModelCallback<bool> callback) const;
  void GetBindMobile(std::string mobile, std::string captcha, ModelCallback<bool> callback) const;
  // The answer to binding a phone number. `progress` lists the lessons of the account that has this number.
  struct Binding : ApiResultInfo {
    std::optional<UserInfoPinYin> user;
    std::vector<StudyProgressInfoPinYin> progress;
  };
  void BindingMobile(std::string mobile, std::string captcha, std::function<void(Binding)> callback) const;
};

}  // namespace sprout
