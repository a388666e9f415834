#pragma once
// `AccountClient` sends the requests about accounts to a sub-app's back end: logins, profiles and text
// message codes. Each client differs by its AccountProfile. Every request is answered on the main thread,
// even if the screen that asked has closed:
//
//   MathUserDal().GuestLogin([](LoginResult<UserInfo> login) {
//     if (login.userInfo) MathMembership.SetUserInfo(*login.userInfo);
//     else ShowMessage(login.msg);
//   });
//
// A task passes an `Awaited<LoginResult<UserInfo>>` instead and waits for it.
//
// The caller has to store the account that it gets.
#include <functional>
#include <optional>
#include <string>

#include "accounts/AccountRecords.h"
#include "net/ApiClient.h"

namespace sprout {

template <class Info>
struct LoginResult {
  bool isOk = false;
  std::string msg = {};    // the message for the user if the login was refused or failed
  bool isRefused = false;  // the back end refused this login, so trying it again is useless
  std::optional<Info> userInfo = {};
  RealNameInfo realName = {};
  // True if the back end gives the account only after the login was repeated with the user's real name and
  // identity card number.
  bool NeedsRealName() const { return isOk && !userInfo; }
  std::string mobile = {}, captcha = {};  // phone number and code to send again in the repeated login
  std::string text = {};                  // raw reply to a login with a real name
};
template <class Info>
using LoginCallback = std::function<void(LoginResult<Info>)>;
template <class T>
using ModelCallback = std::function<void(ApiModelInfo<T>)>;

struct AccountProfile;

// The account requests that all back ends have in common. An empty push token is not sent.
template <class Info>
class AccountClient {
 public:
  using Callback = LoginCallback<Info>;
  explicit AccountClient(const AccountProfile& profile) : profile(&profile) {}

  // Logs in with the guest account of this device, which is always the same one.
  void GuestLogin(Callback callback, std::string pushToken = {}) const;
  void GuestLoagin(Callback callback, std::string pushToken) const { GuestLogin(callback, pushToken); }
  void MobileLogin(std::string mobile, std::string captcha, Callback callback,
                   std::string pushToken = {}) const;
  // Logs in without a code, with a phone number that another back end has already verified on this device.
  void MobileLoginByOther(std::string mobile, Callback callback, LoginType loginType = LoginType::Mobile,
                          std::string pushToken = {}) const;
  void OneClickLogin(std::string token, Callback callback, std::string pushToken = {}) const;
  void VerifyToken(int userId, std::string token, Callback callback, std::string pushToken = {}) const;

  // Third-party logins. `data` is what the provider returned to the device: pairs like "name=value",
  // separated by commas.
  void ThirdLogin(std::string loginType, std::string data, Callback callback) const;
  void WeiXinLogin(std::string data, Callback callback) const { ThirdLogin("wechat", data, callback); }
  void QQLogin(std::string data, Callback callback) const { ThirdLogin("qq", data, callback); }
  void XiaomiLogin(std::string data, Callback callback) const { ThirdLogin("xiaomi", data, callback); }
  void FenwistorLogin(std::string data, Callback callback) const { ThirdLogin("fenwistor", data, callback); }
  void CorBalEntLogin(std::string data, Callback callback) const { ThirdLogin("corbalent", data, callback); }
  // Logins on partner tablets, which supply a phone number and a code.
  void CorbalentLogin(std::string snsInfo, Callback callback, std::string pushToken = {}) const;
  void FenwistorLoginForMobile(std::string snsInfo, Callback callback) const {
    CorbalentLogin(std::move(snsInfo), std::move(callback));
  }
  // Binds the account of a third-party login to a phone number.
  void MobileBinding(std::string mobile, std::string captcha, LoginType loginType, std::string snsInfo,
                     Callback callback, std::string pushToken = {}) const;

  // Requests that repeat a login with the user's real name and identity card number. The result's `realName`
  // says whether the two were correct.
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
  // Uploads a profile picture; the answer is its web address.
  void UploadPhoto(std::string imgPath, ModelCallback<std::string> callback) const;
  void GetAvatarList(ModelCallback<std::vector<AvatarInfo>> callback) const;

  // Requests that send and check the four-digit codes of text messages.
  void GetCaptcha(std::string mobile, ModelCallback<bool> callback) const;
  void GetCaptchaBinding(std::string mobile, ModelCallback<bool> callback) const;
  void GetBindMobile(std::string mobile, std::string captcha, ModelCallback<bool> callback) const;

  void AppStartup() const;  // reports the start of the application, for statistics

  TextPairs AddUserData() const;  // device and version data that every login sends
  void LoginCallBack(const ApiReply& reply, const Callback& callback) const;

 protected:
  std::string Address(std::string_view path) const;
  void Login(std::string path, std::initializer_list<TextPairs> form, Callback callback,
             LoginResult<Info> ifNamed = {}) const;
  void LoginWithName(std::string path, std::initializer_list<TextPairs> form, Callback callback) const;
  const AccountProfile* profile;
};
extern template class AccountClient<UserInfo>;
extern template class AccountClient<KnowledgeUserInfo>;

// For sub-apps whose back end has the usual paths and fields, such as UserDalOf<SubApps::Music>.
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

// The knowledge courses' back end offers logins only, no profile requests.
class KnowledgeUserDal : AccountClient<KnowledgeUserInfo> {
 public:
  KnowledgeUserDal();
  using AccountClient::AddUserData, AccountClient::GuestLogin, AccountClient::MobileLogin,
      AccountClient::MobileLoginByOther, AccountClient::OneClickLogin, AccountClient::VerifyToken,
      AccountClient::ThirdLogin, AccountClient::CorBalEntLogin, AccountClient::CorbalentLogin,
      AccountClient::FenwistorLoginForMobile, AccountClient::GetCaptcha, AccountClient::GetCaptchaBinding,
      AccountClient::LoginCallBack;
};

// The client of the literacy back end, which also serves the app centre. If that back end no longer knows a
// login, all sub-apps are logged out, the login scene explains it, and the request's callback is not called.
struct UserDal : AccountClient<UserInfo> {
  UserDal();
  void AppleLogin(std::string user, std::string identityToken, Callback callback) const;
  void BindingReadNameForMobile(std::string trueName, std::string idCard, std::string mobile,
                                std::string captcha, LoginType loginType, std::string snsInfo,
                                Callback callback) const;
  // Fetches the account from the back end of the installed edition.
  void GetUserInfo(int userId, Callback callback) const;
  // Stores in the preferences how many characters the child has learned today and in total.
  void GetWordNewProgress(std::function<void(const ApiResultInfo&)> callback = {}) const;
  void UserStartupPopularize() const;

  // Reports to an advertiser that the application was activated (type "1"), that the learner has registered
  // ("2") or that the learner has stayed ("3", sent once). `oaid` is the device's advertising identifier;
  // nothing is sent without it. `callback` is called only on success.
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

// Fetches English nicknames to choose from; `gender` is "1" or "2".
struct UserSet {
  struct Names : ApiModelInfo<std::vector<UserNameList>> {
    std::string text;  // the raw reply
  };
  void GetNameList(std::string gender, std::function<void(Names)> callback) const;
};

}  // namespace sprout
