#pragma once
// `AccountClient` sends requests about accounts to a sub-app's back end: logins, profiles, and codes by text
// message. An AccountProfile says how that back end differs from the others. The callback of a request always
// runs on the main thread, even if the screen that sent the request has closed:
//
//   MathUserDal().GuestLogin([](LoginResult<UserInfo> login) {
//     if (login.userInfo) MathMembership.SetUserInfo(*login.userInfo);
//     else ShowMessage(login.msg);
//   });
//
// A coroutine can pass an `Awaited<LoginResult<UserInfo>>` instead of a callback, and wait for it.
//
// AccountClient doesn't store the account that a login returns; the caller has to do so.
#include <functional>
#include <optional>
#include <string>

#include "accounts/AccountRecords.h"
#include "net/ApiClient.h"

namespace sprout {

template <class Info>
struct LoginResult {
  bool isOk = false;
  std::string msg = {};    // explains to the user why the login was refused or failed
  bool isRefused = false;  // whether the back end refused this login, so that trying it again is useless
  std::optional<Info> userInfo = {};
  RealNameInfo realName = {};
  // Whether the back end gives the account only after the login was repeated with the user's real name and
  // identity card number.
  bool NeedsRealName() const { return isOk && !userInfo && !leavesGuest; }
  // Whether the phone number has another account than the guest who is logged in. Then nobody is logged in
  // yet: see `keepsGuest` of MobileLogin.
  bool leavesGuest = false;
  // The phone number and the code from the text message, for repeating the login.
  std::string mobile = {}, captcha = {};
  std::string text = {};  // the text of the back end's reply to a login with a real name
};
template <class Info>
using LoginCallback = std::function<void(LoginResult<Info>)>;
template <class T>
using ModelCallback = std::function<void(ApiModelInfo<T>)>;

struct AccountProfile;

// The account requests that all back ends have in common. Functions with a `pushToken` leave it out if it is
// empty.
template <class Info>
class AccountClient {
 public:
  using Callback = LoginCallback<Info>;
  explicit AccountClient(const AccountProfile& profile) : profile(&profile) {}

  // Logs in as a guest. Each device has one guest account, so it is always the same one.
  void GuestLogin(Callback callback, std::string pushToken = {}) const;
  // Logs in as a guest who is not the learner stored on this device. For a device whose stored account the
  // back end refuses.
  void OtherGuestLogin(Callback callback, std::string pushToken = {}) const;
  void GuestLoagin(Callback callback, std::string pushToken) const { GuestLogin(callback, pushToken); }
  // Logs in with a phone number and the code from a text message. With `keepsGuest`, the back end doesn't log
  // in if this replaced the guest who is logged in by another account. It then answers `leavesGuest`, and the
  // code stays valid for a second login without `keepsGuest`.
  void MobileLogin(std::string mobile, std::string captcha, Callback callback, std::string pushToken = {},
                   bool keepsGuest = false) const;
  // Logs in with a phone number but without a code, if another back end has already verified the number on
  // this device.
  void MobileLoginByOther(std::string mobile, Callback callback, LoginType loginType = LoginType::Mobile,
                          std::string pushToken = {}) const;
  void OneClickLogin(std::string token, Callback callback, std::string pushToken = {}) const;
  void VerifyToken(int userId, std::string token, Callback callback, std::string pushToken = {}) const;

  // Logins with the account of another company. `data` is what that company's application returned to the
  // device: pairs like "name=value", separated by commas.
  void ThirdLogin(std::string loginType, std::string data, Callback callback) const;
  void WeiXinLogin(std::string data, Callback callback) const { ThirdLogin("wechat", data, callback); }
  void QQLogin(std::string data, Callback callback) const { ThirdLogin("qq", data, callback); }
  void XiaomiLogin(std::string data, Callback callback) const { ThirdLogin("xiaomi", data, callback); }
  void FenwistorLogin(std::string data, Callback callback) const { ThirdLogin("fenwistor", data, callback); }
  void CorBalEntLogin(std::string data, Callback callback) const { ThirdLogin("corbalent", data, callback); }
  // Logins on tablets whose manufacturer supplies a phone number and a code.
  void CorbalentLogin(std::string snsInfo, Callback callback, std::string pushToken = {}) const;
  void FenwistorLoginForMobile(std::string snsInfo, Callback callback) const {
    CorbalentLogin(std::move(snsInfo), std::move(callback));
  }
  // Binds a phone number to an account that was opened with another company's login.
  void MobileBinding(std::string mobile, std::string captcha, LoginType loginType, std::string snsInfo,
                     Callback callback, std::string pushToken = {}) const;

  // Requests that repeat a login with the user's real name and identity card number. The result's `realName`
  // says whether name and number were correct.
  void PostRealNameOneLogin(std::string token, std::string name, std::string num, Callback callback,
                            std::string pushToken = {}) const;
  void PostRealNameLogin(std::string name, std::string num, std::string mobile, std::string captcha,
                         Callback callback, std::string pushToken = {}) const;
  void PostRealNameBinding(std::string name, std::string num, std::string mobile, std::string captcha,
                           LoginType loginType, std::string snsInfo, Callback callback,
                           std::string pushToken = {}) const;
  void PostRealName(std::string name, std::string num, ModelCallback<RealNameInfo> callback) const;

  void GetUserInfo(int userId, Callback callback) const;
  void UpdateUserInfo(const UserInfo& userInfo, Callback callback) const;
  // Uploads a profile picture. `callback` gets the picture's URL.
  void UploadPhoto(std::string imgPath, ModelCallback<std::string> callback) const;
  void GetAvatarList(ModelCallback<std::vector<AvatarInfo>> callback) const;

  // The first two requests send a text message with a code of four digits, for a login or for binding a phone
  // number. The third one binds the number.
  void GetCaptcha(std::string mobile, ModelCallback<bool> callback) const;
  void GetCaptchaBinding(std::string mobile, ModelCallback<bool> callback) const;
  void GetBindMobile(std::string mobile, std::string captcha, ModelCallback<bool> callback) const;

  void AppStartup() const;  // tells the back end that the application was started, for statistics

  TextPairs AddUserData() const;  // the fields about the device and the version that every login sends
  void LoginCallBack(const ApiReply& reply, const Callback& callback) const;

 protected:
  std::string Address(std::string_view path) const;
  void Login(std::string path, std::initializer_list<TextPairs> form, Callback callback,
             LoginResult<Info> ifNamed = {}) const;
  void LoginWithName(std::string path, std::initializer_list<TextPairs> form, Callback callback) const;
  Callback OfKnown(Callback callback) const;
  const AccountProfile* profile;
};
extern template class AccountClient<UserInfo>;
extern template class AccountClient<KnowledgeUserInfo>;

// Describes the login requests of a sub-app whose back end has the usual URLs and fields. `UserDalOf` sends
// these requests, for example UserDalOf<SubApps::Math> those of mathematics.
const AccountProfile& UsualAccounts(const SubApp& app);
template <const SubApp& app>
struct UserDalOf : AccountClient<UserInfo> {
  UserDalOf() : AccountClient(UsualAccounts(app)) {}
};

struct EnglishUserDal : AccountClient<UserInfo> {
  EnglishUserDal();
};
struct MathUserDal : UserDalOf<SubApps::Math> {
  using AccountClient::MobileBinding;
  void MobileBinding(std::string mobile, LoginType loginType, Callback callback,
                     std::string pushToken = {}) const {
    MobileLoginByOther(std::move(mobile), std::move(callback), loginType, std::move(pushToken));
  }
};

// Logs in at the back end of the knowledge courses, which has no requests about profiles.
class KnowledgeUserDal : AccountClient<KnowledgeUserInfo> {
 public:
  KnowledgeUserDal();
  using AccountClient::AddUserData, AccountClient::GuestLogin, AccountClient::MobileLogin,
      AccountClient::MobileLoginByOther, AccountClient::OneClickLogin, AccountClient::OtherGuestLogin,
      AccountClient::VerifyToken, AccountClient::ThirdLogin, AccountClient::CorBalEntLogin,
      AccountClient::CorbalentLogin, AccountClient::FenwistorLoginForMobile, AccountClient::GetCaptcha,
      AccountClient::GetCaptchaBinding, AccountClient::LoginCallBack;
};

// The account requests of the literacy back end, whose logins also count for the app centre. If that back end
// no longer accepts a login, the user is logged out of all sub-apps, the login screen says why, and
// `callback` is not called.
struct UserDal : AccountClient<UserInfo> {
  UserDal();
  void AppleLogin(std::string user, std::string identityToken, Callback callback) const;
  void BindingReadNameForMobile(std::string trueName, std::string idCard, std::string mobile,
                                std::string captcha, LoginType loginType, std::string snsInfo,
                                Callback callback) const;
  // Fetches the learner's account from the back end of the installed edition: the one with all sub-apps, or
  // one built around a single sub-app.
  void GetUserInfo(int userId, Callback callback) const;
  // Fetches how many characters the child has learned today and in total, and stores both in the preferences.
  void GetWordNewProgress(std::function<void(const ApiResultInfo&)> callback = {}) const;
  void UserStartupPopularize() const;

  // Tells an advertiser that the application was activated (`type` "1"), that the learner has registered
  // ("2"), or that the learner is still using it after a while ("3", sent only once). `oaid` is the device's
  // advertising identifier; without it, nothing is sent. `callback` is called only on success.
  using Told = std::function<void(bool)>;
  void Activate(std::string_view advertiser, std::string type, std::string oaid, Told callback = {}) const;
#define SPROUT_ADVERTISER(Name)                                                       \
  void Name##Activate(std::string type, std::string oaid, Told callback = {}) const { \
    Activate(#Name, std::move(type), std::move(oaid), std::move(callback));           \
  }
  SPROUT_ADVERTISER(UcPop)
  SPROUT_ADVERTISER(Honor)
  SPROUT_ADVERTISER(BaiduOcpc)
  SPROUT_ADVERTISER(Xiaomi)
  SPROUT_ADVERTISER(Huawei)
  SPROUT_ADVERTISER(Baidu)
  SPROUT_ADVERTISER(Oppo)
  SPROUT_ADVERTISER(OppoOcpc)
  SPROUT_ADVERTISER(Vivo)
  SPROUT_ADVERTISER(Douyin)
#undef SPROUT_ADVERTISER
};

// Fetches English nicknames from which the child can choose; `gender` is "1" or "2".
struct UserSet {
  struct Names : ApiModelInfo<std::vector<UserNameList>> {
    std::string text;  // the text of the back end's reply
  };
  void GetNameList(std::string gender, std::function<void(Names)> callback) const;
};

}  // namespace sprout
