#pragma once
// Logins, profiles and text message codes at every back end. The clients differ by a profile and in what they
// offer; each request is answered on the main thread, whatever became of the screen that asked:
//
//   MathUserDal().GuestLogin([](LoginResult<UserInfo> login) {
//     if (login.userInfo) MathMembership.SetUserInfo(*login.userInfo);
//     else ShowMessage(login.msg);
//   });
//
// A task passes an `Awaited<LoginResult<UserInfo>>` instead and waits for it.
//
// Saving the account is the caller's affair.
#include <functional>
#include <optional>
#include <string>

#include "accounts/AccountRecords.h"
#include "net/ApiClient.h"

namespace sprout {

template <class Info>
struct LoginResult {
  bool isOk = false;
  std::string msg = {};    // for people, when it was refused or failed
  bool isRefused = false;  // by the back end, so that the same login would be refused again
  std::optional<Info> userInfo = {};
  RealNameInfo realName = {};
  // Before it gives an account, the back end wants the same login with a name and an identity card's number.
  bool NeedsRealName() const { return isOk && !userInfo; }
  std::string mobile = {}, captcha = {};  // what that login has to say again
  std::string text = {};                  // of the reply to a login with a name
};
template <class Info>
using LoginCallback = std::function<void(LoginResult<Info>)>;
template <class T>
using ModelCallback = std::function<void(ApiModelInfo<T>)>;

struct AccountProfile;

// Shared by all back ends. An empty push token is left out.
template <class Info>
class AccountClient {
 public:
  using Callback = LoginCallback<Info>;
  explicit AccountClient(const AccountProfile& profile) : profile(&profile) {}

  // The device's own account; the same one each time.
  void GuestLogin(Callback callback, std::string pushToken = {}) const;
  void GuestLoagin(Callback callback, std::string pushToken) const { GuestLogin(callback, pushToken); }
  void MobileLogin(std::string mobile, std::string captcha, Callback callback,
                   std::string pushToken = {}) const;
  // With a number that another back end knows on this device.
  void MobileLoginByOther(std::string mobile, Callback callback, LoginType loginType = LoginType::Mobile,
                          std::string pushToken = {}) const;
  void OneClickLogin(std::string token, Callback callback, std::string pushToken = {}) const;
  void VerifyToken(int userId, std::string token, Callback callback, std::string pushToken = {}) const;

  // `data` is what the device told of a login elsewhere: pairs with "=", separated by commas.
  void ThirdLogin(std::string loginType, std::string data, Callback callback) const;
  void WeiXinLogin(std::string data, Callback callback) const { ThirdLogin("wechat", data, callback); }
  void QQLogin(std::string data, Callback callback) const { ThirdLogin("qq", data, callback); }
  void XiaomiLogin(std::string data, Callback callback) const { ThirdLogin("xiaomi", data, callback); }
  void FenwistorLogin(std::string data, Callback callback) const { ThirdLogin("fenwistor", data, callback); }
  void CorBalEntLogin(std::string data, Callback callback) const { ThirdLogin("corbalent", data, callback); }
  // Partners' tablets that tell a phone number and a code.
  void CorbalentLogin(std::string snsInfo, Callback callback, std::string pushToken = {}) const;
  void FenwistorLoginForMobile(std::string snsInfo, Callback callback) const {
    CorbalentLogin(std::move(snsInfo), std::move(callback));
  }
  // Joins a login elsewhere to a phone number.
  void MobileBinding(std::string mobile, std::string captcha, LoginType loginType, std::string snsInfo,
                     Callback callback, std::string pushToken = {}) const;

  // Logins repeated with a name and an identity card's number; `realName` tells whether they were right.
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
  // Answers with the address of the picture.
  void UploadPhoto(std::string imgPath, ModelCallback<std::string> callback) const;
  void GetAvatarList(ModelCallback<std::vector<AvatarInfo>> callback) const;

  // Text messages with a code of four digits.
  void GetCaptcha(std::string mobile, ModelCallback<bool> callback) const;
  void GetCaptchaBinding(std::string mobile, ModelCallback<bool> callback) const;
  void GetBindMobile(std::string mobile, std::string captcha, ModelCallback<bool> callback) const;

  void AppStartup() const;  // for statistics

  TextPairs AddUserData() const;  // what every login says of this installation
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

// Of a back end that speaks like most, as UserDalOf<SubApps::Music>.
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

// Logins only.
class KnowledgeUserDal : AccountClient<KnowledgeUserInfo> {
 public:
  KnowledgeUserDal();
  using AccountClient::AddUserData, AccountClient::GuestLogin, AccountClient::MobileLogin,
      AccountClient::MobileLoginByOther, AccountClient::OneClickLogin, AccountClient::VerifyToken,
      AccountClient::ThirdLogin, AccountClient::CorBalEntLogin, AccountClient::CorbalentLogin,
      AccountClient::FenwistorLoginForMobile, AccountClient::GetCaptcha, AccountClient::GetCaptchaBinding,
      AccountClient::LoginCallBack;
};

// Literacy, which also speaks for the app centre. When its back end no longer knows a login, everybody is
// logged out, the login scene says so, and the request gets no answer.
struct UserDal : AccountClient<UserInfo> {
  UserDal();
  void AppleLogin(std::string user, std::string identityToken, Callback callback) const;
  void BindingReadNameForMobile(std::string trueName, std::string idCard, std::string mobile,
                                std::string captcha, LoginType loginType, std::string snsInfo,
                                Callback callback) const;
  // Of the application that is installed.
  void GetUserInfo(int userId, Callback callback) const;
  // How many characters were learned today and in all, into the preferences.
  void GetWordNewProgress(std::function<void(const ApiResultInfo&)> callback = {}) const;
  void UserStartupPopularize() const;

  // Tells an advertiser that its copy was activated ("1"), that the learner has registered ("2") or has
  // stayed ("3", once). Without the device's advertising number nothing is sent; `callback` hears of
  // successes only.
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

// English nicknames to choose from; `gender` is "1" or "2".
struct UserSet {
  struct Names : ApiModelInfo<std::vector<UserNameList>> {
    std::string text;  // of the reply
  };
  void GetNameList(std::string gender, std::function<void(Names)> callback) const;
};

}  // namespace sprout
