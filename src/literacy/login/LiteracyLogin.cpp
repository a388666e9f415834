/*
 * Takes a login through three stages: the request to the server, the checks of LoginRun::Check and
 * the updates of LoginRun::Refresh. OnSuccessQueueComplete then ends it, usually by opening a
 * scene. The base class owns this path; ChineseMergeManagerKdv overrides the virtual methods that
 * deal with the former learner, with failures and with the end. What a Kdv login leads to isn't
 * passed along but kept in two flags, `actionCallBack` and `wayOut`, so Begin must run before the
 * request. Both managers are single shared objects, so these values belong to the login that was
 * begun last.
 */
#include "literacy/login/LiteracyLogin.h"

#include "accounts/KnownLogin.h"
#include "accounts/Membership.h"
#include "accounts/login/LoginDialogs.h"
#include "engine/device/HostDevice.h"
#include "engine/scene/Scenes.h"
#include "literacy/login/LoginRun.h"
#include "navigation/loading/PackageSceneHelper.h"
#include "net/Assist.h"
#include "platform/ApplicationUtil.h"
#include "platform/PreferenceKeys.h"
#include "progress/characters/ChineseSkipService.h"
#include "ui/Say.h"

namespace sprout {
namespace {

// This case is recognised by searching the failure message for this text, so the wording must
// match that of the messages. A message without it counts as an ordinary failure.
constexpr std::string_view TooManyDevices = "登录设备数超过了最大值";

void AskForPermissions() {
  HideLoading();
  HostDevice::TellAndroid("ApplicationAuthority");
}

}  // namespace

// The object is never deleted, so callbacks that hold `this` can run however late an answer comes.
ChineseMergeManager& ChineseMergeManager::getInstance() {
  static auto* instance = new ChineseMergeManager;
  return *instance;
}

void ChineseMergeManager::OnChineseLogin(std::string mobile) {
  ShowLoading("正在加载...");
  // Takes precedence over `mobile`, which is then ignored.
  if (HasPartnerAccount()) return LoginWithPartnerAccount();
  CheckLoginData data{.LoginType = mobile.empty() ? LoginType::Guest : LoginType::Mobile, .Mobile = mobile};
  auto answer = [this, data](Login login) mutable {
    // Comes before the test of `isOk`, because such a login skips the checks and updates and goes
    // straight to the end.
    if (PlaysWithoutServer(login, AppType::Chinese)) return OnSuccessQueueComplete();
    if (!login.isOk || !login.userInfo) {
      LoginFailed(login.msg);
      if (login.isRefused) OfferAnotherLogin();
      return;
    }
    Accept(*login.userInfo);
    data.UserInfo = login.userInfo;
    Start(std::move(data));
  };
  const auto briefly = WaitBriefly<UserInfo>(AppType::Chinese, answer);
  if (mobile.empty()) UserDal().GuestLogin(briefly);
  else UserDal().MobileLoginByOther(mobile, briefly);
}

void ChineseMergeManager::LoginWithPartnerAccount() {
  // Read before the request, because Accept may log the former learner out, which deletes the
  // stored value.
  std::string account = UserDefaultKey::KdvLoginData.Get();
  const auto answer = [this, account](Login login) {
    if (PlaysWithoutServer(login, AppType::Chinese)) return OnSuccessQueueComplete();
    if (!login.isOk || !login.userInfo) return LoginFailed(login.msg);
    Accept(*login.userInfo);
    // Saves the account of the tablet's manufacturer again, because a previous logout has deleted it.
    UserDefaultKey::IsKdvLogin.Set(1);
    UserDefaultKey::KdvLoginData.Set(account);
    Start({.LoginType = LoginType::Mobile, .UserInfo = login.userInfo});
  };
  UserDal().CorBalEntLogin(account, WaitBriefly<UserInfo>(AppType::Chinese, answer));
}

void ChineseMergeManager::Start(CheckLoginData login) {
  LoginRun::Check(std::move(login), {.complete = [this] { OnQueueComplete(); },
                                     .quit = [this](const std::string& message) { OnQueueQuit(message); }});
}

void ChineseMergeManager::OnQueueComplete() {
  LoginRun::Refresh({.complete = [this] { OnSuccessQueueComplete(); },
                     .quit = [this](const std::string& message) { OnSuccessQueueQuit(message); }});
  // These requests aren't steps of the queue, so the login neither waits for them nor fails with
  // them.
  AssistService.GetSetting();
  ChineseSkipService::getInstance().GetSkipWordList();
  UserDal().GetWordNewProgress();
  LoginRun::AskForPushToken();
}

bool ChineseMergeManager::HasPartnerAccount() const { return HasPartnerLogin(); }
void ChineseMergeManager::Accept(const UserInfo& user) { Membership.Renew(user); }

void ChineseMergeManager::ShowFailure(const std::string& message) {
  HideLoading();
  // Hands the action to this message and clears it, so that a later message doesn't get it too.
  ShowMsg(message, std::exchange(wayOut, {}));
}
void ChineseMergeManager::LoginFailed(const std::string& message) { ShowFailure(message); }
void ChineseMergeManager::OnQueueQuit(const std::string& message) {
  if (message.find(TooManyDevices) != message.npos) OfferAnotherLogin();
  ShowFailure(message.empty() ? "网络异常，查询登录信息失败!请稍后重试。" : message);
}

void ChineseMergeManager::OnSuccessQueueComplete() {
  AskForPermissions();
  const AppType installed = SubApps::Installed().type;
  const std::string home = ApplicationUtil::GetMainSceneName();
  const bool isStart = Scenes::ActiveName().starts_with("LoginScene");
  // If the installed type is neither Chinese nor Knowledge, a login outside the login scene goes
  // directly to the literacy sub-app.
  const bool opensHome = isStart || installed == AppType::Chinese || installed == AppType::Knowledge;
  // Opens the app centre after the login. If it is already open, opens the literacy sub-app instead.
  if (opensHome && Scenes::ActiveName() != home) Scenes::Load(home);
  else PackageSceneHelper::LoadMainScene();
}

ChineseMergeManagerKdv& ChineseMergeManagerKdv::getInstance() {
  static auto* instance = new ChineseMergeManagerKdv;
  return *instance;
}

// OpenLiteracy leaves both flags false. The previous login's `wayOut` is dropped here, so
// SetWayOut must be called after this.
void ChineseMergeManagerKdv::Begin(Then next, Callback callback) {
  isKdvMainGetTooMany = next == Then::OnlyTell;
  isKdvMobileLogin = next == Then::OpenHome;
  actionCallBack = std::move(callback);
  wayOut = {};
}
void ChineseMergeManagerKdv::OnChineseLogin(std::string mobile) { OnChineseLogin(std::move(mobile), {}); }
void ChineseMergeManagerKdv::OnChineseLogin(std::string mobile, Callback callback) {
  Begin(Then::OpenLiteracy, std::move(callback));
  ChineseMergeManager::OnChineseLogin(std::move(mobile));
}
void ChineseMergeManagerKdv::OnChineseLoginKdv(std::string mobile, Callback callback) {
  Begin(Then::OnlyTell, std::move(callback));
  ChineseMergeManager::OnChineseLogin(std::move(mobile));
}
void ChineseMergeManagerKdv::OnMobileLoginKdv(std::string mobile, Callback callback) {
  Begin(Then::OpenHome, std::move(callback));
  ChineseMergeManager::OnChineseLogin(std::move(mobile));
}

void ChineseMergeManagerKdv::OnMobileKdvByCaptcha(std::string mobile, std::string captcha,
                                                  Callback callback) {
  Begin(Then::OpenHome, std::move(callback));
  ShowLoading("正在加载...");
  UserDal().MobileLogin(mobile, std::move(captcha), [this, mobile](Login login) {
    if (!login.isOk) return ShowFailure(login.msg);
    if (login.userInfo) {
      // Logs the previous learner out, including the account of the tablet's manufacturer.
      ApplicationUtil::LoginOutMember();
      // Calls the base version, because the logout has already been done, here even if the same
      // learner logs in again.
      ChineseMergeManager::Accept(*login.userInfo);
    }
    Start({.LoginType = LoginType::Mobile,
           .NeedRealName = login.NeedsRealName(),
           .Mobile = mobile,
           .Captcha = login.captcha,
           .UserInfo = login.userInfo});
  });
}

// `failed` is passed on in two ways. If the checks find too many devices, no message appears and
// Tell(false) calls it. After other failures it runs as `wayOut`, when the user closes the
// message.
void ChineseMergeManagerKdv::StartByKdv(const UserInfo& user, Action failed) {
  Begin(Then::OpenLiteracy, [failed](bool ok) {
    if (!ok && failed) failed();
  });
  SetWayOut(failed);
  ShowLoading("正在加载...");
  Membership.SetUserInfo(user);
  Start({.LoginType = LoginType::Mobile, .UserInfo = user});
}

bool ChineseMergeManagerKdv::HasPartnerAccount() const { return UserDefaultKey::IsKdvLogin.Get() == 1; }
void ChineseMergeManagerKdv::Accept(const UserInfo& user) {
  // Logs the previous learner out if another one has logged in. The same learner must stay logged in, because
  // a logout would delete rewards and known characters that the servers don't have yet. Some tablets repeat
  // the login each time the home screen opens.
  if (user.UserId != Membership.UserId()) ApplicationUtil::LoginOutMember();
  ChineseMergeManager::Accept(user);
}

void ChineseMergeManagerKdv::Tell(bool ok) {
  // The login is over, so the action that would have followed the message about a failed login is removed.
  wayOut = {};
  // Calls a copy, because the callback may start another login, and Begin would then replace the
  // function while it runs.
  if (auto callback = actionCallBack) callback(ok);
}
void ChineseMergeManagerKdv::LoginFailed(const std::string& message) {
  // Tell clears `wayOut` before the message is shown, so closing the message does nothing more in
  // this case.
  if (HasPartnerAccount() && !message.empty()) Tell(false);
  ShowFailure(message);
}
void ChineseMergeManagerKdv::OnQueueQuit(const std::string& message) {
  if (message.find(TooManyDevices) == message.npos) return ChineseMergeManager::OnQueueQuit(message);
  HideLoading();
  Tell(false);
}
void ChineseMergeManagerKdv::OnSuccessQueueQuit(const std::string& message) {
  ChineseMergeManager::OnQueueQuit(message);
  if (message.find(TooManyDevices) != message.npos) Tell(false);
}

void ChineseMergeManagerKdv::OnSuccessQueueComplete() {
  AskForPermissions();
  // Both flags are reset as they are read, so they hold for one login only. This is the only case
  // in which a success reaches the callback.
  if (std::exchange(isKdvMainGetTooMany, false)) return Tell(true);
  if (!std::exchange(isKdvMobileLogin, false)) {
    Scenes::Load(ApplicationUtil::IsDeviceForPad() ? "MainScenePad" : "MainScene");
    return;
  }
  const std::string page =
      ApplicationUtil::IsKdvChannel() ? HostDevice::Ask("GetKdvChineseAction") : std::string();
  // An empty answer and "openchinese" both lead to the main scene.
  if (!page.empty() && page != "openchinese" && openPartnerPage) openPartnerPage();
  else Scenes::Load(ApplicationUtil::GetMainSceneName());
}

}  // namespace sprout
