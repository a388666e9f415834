#include "accounts/login/LoginProvider.h"

#include "accounts/LoginQueues.h"
#include "accounts/Membership.h"
#include "accounts/consent/AgreementSelect.h"
#include "engine/device/HostDevice.h"
#include "platform/ApplicationUtil.h"
#include "platform/PreferenceKeys.h"
#include "ui/Say.h"

namespace sprout {

using Callback = LoginCallback<UserInfo>;

struct LoginProvider::Row {
  std::string_view name;
  std::vector<Value> call;  // the function to call on the device, followed by its arguments
  const char* loading;
  void (*login)(const std::string& data, Callback callback);
  LoginType type;
  // Shown before the device's error message. If empty, a failed login shows no message at all.
  const char* failed;
  // Whether the data from the device is kept, because later steps of the login send it again.
  bool sendsAgain = false;
  bool outlivesButton = false;
};

namespace {

// Logs in with the data of an Apple account, which has the form "user&&&token". Empty parts are skipped.
void LogInWithApple(const std::string& data, Callback callback) {
  std::vector<std::string> parts;
  for (size_t at = 0; at < data.size();) {
    const size_t end = std::min(data.find("&&&", at), data.size());
    if (end > at) parts.push_back(data.substr(at, end - at));
    at = end + 3;
  }
  if (parts.size() < 2) return callback({.msg = "苹果登录失败，未获取到用户凭证"});
  UserDal().AppleLogin(parts[0], parts[1], std::move(callback));
}

// Logs in with the account of a tablet's manufacturer. On such a tablet, the login data is stored even if
// this login was refused, because the other sub-apps use it, too.
void LogInWithCorbalent(const std::string& data, Callback callback) {
  if (!ApplicationUtil::IsKdvChannel()) return UserDal().CorbalentLogin(data, std::move(callback));
  UserDal().CorBalEntLogin(data, [data, callback = std::move(callback)](const LoginResult<UserInfo>& login) {
    UserDefaultKey::KdvLoginData.Set(data);
    if (login.isOk) UserDefaultKey::IsKdvLogin.Set(1);
    callback(login);
  });
}

const LoginProvider::Row Rows[] = {
    {"LoginQQ",
     {"showQQLogin"},
     "正在QQ登录",
     [](auto& data, auto then) { UserDal().QQLogin(data, then); },
     LoginType::QQ,
     "QQ登录失败，错误信息：",
     true},
    {"LoginWeixin",
     {"showWxLogin"},
     "正在微信登录",
     [](auto& data, auto then) { UserDal().WeiXinLogin(data, then); },
     LoginType::WeiXin,
     "微信登录失败，错误信息：",
     true},
    {"LoginXiaomi",
     {"XiaomiApiCall", "1", "", "", ""},
     "正在小米登录",
     [](auto& data, auto then) { UserDal().XiaomiLogin(data, then); },
     LoginType::xiaomi,
     "小米登录失败，错误信息：",
     true},
    {"LoginApple", {}, "正在苹果登录", LogInWithApple, LoginType::Apple, "苹果登录失败，错误信息："},
    {"LoginOneClick",
     {},
     "正在一键登录",
     [](auto& data, auto then) { UserDal().OneClickLogin(data, then); },
     LoginType::Mobile,
     ""},
    {"LoginCorbalent",
     {"getSerrinUserData", "1"},
     "正在澜栖堂登录",
     LogInWithCorbalent,
     LoginType::corbalent,
     "澜栖堂登录失败，错误信息：",
     false,
     true},
    {"LoginFenwistor",
     {"goVLStandardAuthLogin"},
     "正在青梧塔登录",
     [](auto& data, auto then) { UserDal().FenwistorLoginForMobile(data, then); },
     LoginType::fenwistor,
     "青梧塔登录失败，"},
};

}  // namespace

const LoginProvider::Row& LoginProvider::Its() const {
  for (const Row& row : Rows)
    if (row.name == provider) return row;
  throw std::logic_error("there is no login called " + provider);
}

ProviderTexts TextsOf(LoginType provider) {
  const auto* row = std::ranges::find(Rows, provider, &LoginProvider::Row::type);
  return row == std::end(Rows) ? ProviderTexts{"", ""} : ProviderTexts{row->loading, row->failed};
}

void AskProvider(std::string_view provider) {
  const auto* row = std::ranges::find(Rows, provider, &LoginProvider::Row::name);
  if (row == std::end(Rows) || row->call.empty()) return;
  HostDevice::Get().Call(*row->call[0].AsText(), std::span(row->call).subspan(1));
}

bool HasCarrier() {
  return HostDevice::Get().IsAndroid() && HostDevice::Get().Call("CheckEnvAvailable") == Value(true);
}

// Starts the login with the phone carrier as soon as its object is created. The other logins wait until the
// button is tapped.
void LoginProvider::Start() {
  if (provider != "LoginOneClick" || !HasCarrier()) return;
  UserDal().AppStartup();
  HostDevice::TellAndroid("GetOneLoginToken");
}

void LoginProvider::ClickLogin() {
  AgreementSelect* agreement = nullptr;
  for (const Object* above = object->Ancestor(2); above && !agreement; above = above->Parent())
    agreement = above->GetBelow<AgreementSelect>();
  if (Its().call.empty() || (agreement && !agreement->CheckIsSecect())) return;
  AskProvider(provider);
}

void LoginProvider::LoginSuccess(std::string data) {
  if (provider == "LoginOneClick") HostDevice::TellAndroid("ApplicationAuthority");
  ShowLoading(Its().loading);
  Its().login(data, [self = Ref(this), &row = Its(), data](const LoginResult<UserInfo>& login) {
    HideLoading();
    if (!login.isOk && !login.msg.empty()) ShowMsg(login.msg);
    if (login.isOk && (self || row.outlivesButton)) Finish(row, login, data);
  });
}

void LoginProvider::Finish(const Row& row, const LoginResult<UserInfo>& login, const std::string& data) {
  CheckLogin().Start({.LoginType = row.type,
                      .LoginSnsData = row.sendsAgain || login.NeedsRealName() ? data : "",
                      .NeedRealName = login.NeedsRealName(),
                      .Mobile = login.mobile,
                      .Captcha = login.captcha,
                      .UserInfo = login.userInfo});
}

void LoginProvider::LoginFail(std::string message) {
  if (*Its().failed) ShowMsg(Its().failed + message);
}

DESCRIBE(LoginProvider, Field(provider), Method(ClickLogin), Method(onClickApple), Method(LoginSuccess),
         Method(LoginFail), Method(ReleaseLogin), Method(LoginXiaomiCallBack), Method(LoginXiaomiFail),
         Method(LoginCorbalentCallBack), Method(LoginCorbalentFail), Method(FenwistorCallBack),
         Method(FenwistorFail));

}  // namespace sprout
