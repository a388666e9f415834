/*
 * Sends the logins of the knowledge edition to the back end and handles the replies. Begin shows
 * the loading box and supplies the callback that each login hands over with its request. That
 * callback hides the box, then either shows why the login failed or takes over the account. An
 * accepted account goes through LoginSuccess and OpenCentre, which loads settings before
 * LoadCentre changes the scene. OnKnowledgeLogin can also go straight to LoadCentre, if
 * PlaysWithoutServer allows it.
 */
#include "knowledge/login/KnowledgeMergeManager.h"

#include "accounts/KnownLogin.h"
#include "accounts/Membership.h"
#include "accounts/consent/PlainDialogs.h"
#include "accounts/login/LoginDialogs.h"
#include "engine/device/HostDevice.h"
#include "knowledge/api/RequestBase.h"
#include "navigation/loading/PackageSceneHelper.h"
#include "net/Assist.h"
#include "platform/ApplicationUtil.h"
#include "platform/PreferenceKeys.h"
#include "sharing/attribution/PromotionDal.h"
#include "ui/Say.h"

namespace sprout {

constexpr PreferenceKey<std::string> NewInviteShareImage{{"kUserDefaultsKey_NewInviteShareImage"}};

// The loading box appears as soon as Begin is called, not when the callback runs. So call it only
// together with a request whose reply reaches the callback, which hides the box again.
LoginCallback<KnowledgeUserInfo> KnowledgeMergeManager::Begin(std::string mobile) {
  ShowLoading("正在加载...");
  return [mobile](const LoginResult<KnowledgeUserInfo>& login) {
    HideLoading();
    if (!login.isOk || !login.userInfo) {
      ShowMsg(login.msg.empty() ? "网络异常，查询登录信息失败!请稍后重试。" : login.msg);
      if (login.isRefused) OfferAnotherLogin();
      return;
    }
    if (login.userInfo->IsTooManyDevice) {
      ShowMsg(TooManyDevicesMessage(std::to_string(login.userInfo->UserId)));
      return OfferAnotherLogin();
    }
    // False if nobody is logged in or if the same account logs in again. Then nothing is logged
    // out and no question is asked.
    const bool isOther =
        KnowledgeMembership.IsLogin() && KnowledgeMembership.UserId() != login.userInfo->UserId;
    // Holds copies of the user and the number, because TellLeavingGuest gets this function to call
    // after the parents' answer. The logout has to come first: after LoginSuccess it would hit the
    // account just saved.
    const auto accept = [mobile, isOther, user = *login.userInfo] {
      // Logs out of all sub-apps, so that none of them stays logged in with the previous learner's account.
      if (isOther) ApplicationUtil::LoginOutMember();
      if (!mobile.empty()) UserDefaultKey::Mobile.Set(mobile);
      LoginSuccess(user);
    };
    // Asks the parents before another account replaces a guest who has learned something. A login with a
    // phone number has already asked them.
    if (mobile.empty() && isOther && KnowledgeMembership.Guest() && HasLearned()) TellLeavingGuest(accept);
    else accept();
  };
}

void KnowledgeMergeManager::OnKnowledgeLogin(const std::string& mobile) {
  // Begin runs while `answer` is being built, so the box is visible before the request starts.
  // When playing without the server, `then` isn't called, so this branch hides the box itself. It
  // saves no account and requests no settings.
  const auto answer = [then = Begin(mobile)](const LoginResult<KnowledgeUserInfo>& login) {
    if (!PlaysWithoutServer(login, AppType::Knowledge)) return then(login);
    HideLoading();
    LoadCentre();
  };
  const auto briefly = WaitBriefly<KnowledgeUserInfo>(AppType::Knowledge, answer);
  if (mobile.empty()) KnowledgeUserDal().GuestLogin(briefly);
  else KnowledgeUserDal().MobileLoginByOther(mobile, briefly);
}

void KnowledgeMergeManager::OnKnowledgeGuestLogin() {
  if (RefusalOf(AppType::Knowledge).empty()) OnKnowledgeLogin({});
  else KnowledgeUserDal().OtherGuestLogin(Begin());
}

void KnowledgeMergeManager::OnKnowledgeOneClickLogin(const std::string& token) {
  KnowledgeUserDal().OneClickLogin(token, Begin());
}

void KnowledgeMergeManager::OnKnowledgeCaptchaLogin(const std::string& mobile, const std::string& captcha,
                                                    Ref<Object> form) {
  LogInByPhone(KnowledgeUserDal(), KnowledgeMembership, mobile, captcha, form, Begin(mobile));
}

void KnowledgeMergeManager::OnFenwistorLogin(const std::string& snsInfo) {
  KnowledgeUserDal().FenwistorLoginForMobile(snsInfo, Begin());
}

void KnowledgeMergeManager::OnCorbalentLogin(const std::string& snsInfo) {
  KnowledgeUserDal().CorbalentLogin(snsInfo, Begin());
}

void KnowledgeMergeManager::LoginSuccess(const KnowledgeUserInfo& userInfo) {
  KnowledgeMembership.SetUserInfo(userInfo);
  OpenCentre();
}

void KnowledgeMergeManager::OpenCentre() {
  // Nothing waits for this task. Only the settings requested through SimpleDal below hold back the
  // app centre.
  StartGlobalTask(GetSetting());
  AssistService.GetSetting();
  SimpleDal().AppStartup();
  // Loads the settings first, because the app centre needs them for its reports about advertising.
  ShowLoading("正在加载...");
  SimpleDal().GetSetting([] {
    HideLoading();
    LoadCentre();
  });
}

void KnowledgeMergeManager::LoadCentre() {
  HostDevice::TellAndroid("StopLoginBgm");
  // Treats 0 as "no page chosen": 0 is replaced by the home page of the sub-app, while a stored 3
  // stays 3.
  if (UserDefaultKey::MainNewScenePageIndex.Get() == 0)
    UserDefaultKey::MainNewScenePageIndex.Set(SubApps::Knowledge.homePage);
  PackageSceneHelper::LoadScene("PinYinMainNewScene", false);
}

// If the reply can't be read, the value stored earlier stays. The callback runs in both cases.
Task KnowledgeMergeManager::GetSetting(Action actionCallback) {
  const ApiReply reply = co_await PicbookV2::RequestBase::Get(PicbookV2::RequestBase::setting_uri);
  if (const auto settings = GetModel<SettingInfo>(reply)) {
    NewInviteShareImage.Set(JsonDataConverter::GetString(settings.Data.members, "new_invite_share_image"));
    LogInfo("NewInviteShareImage >>>{}", NewInviteShareImage.Get());
  }
  if (actionCallback) actionCallback();
}

}  // namespace sprout
