#include "startup/login/CentreLoginFlow.h"

#include "accounts/AccountClient.h"
#include "accounts/ExpiredLogin.h"
#include "accounts/KnownLogin.h"
#include "accounts/Membership.h"
#include "accounts/centre/CommonAssistDal.h"
#include "accounts/login/LoginDialogs.h"
#include "accounts/login/LoginSteps.h"
#include "engine/core/Frame.h"
#include "engine/device/HostDevice.h"
#include "engine/scene/Scenes.h"
#include "literacy/login/LiteracyLogin.h"
#include "literacy/login/LoginRun.h"
#include "navigation/loading/LoadingCtrl.h"
#include "navigation/loading/PackageSceneHelper.h"
#include "net/Assist.h"
#include "platform/ApplicationUtil.h"
#include "platform/PreferenceKeys.h"
#include "platform/SubAppBehaviour.h"
#include "progress/characters/ChineseSkipService.h"
#include "startup/login/StartSteps.h"
#include "ui/Say.h"
#include "ui/SwitchTo.h"

namespace sprout {
namespace {

void ShowMessage(const std::string& message) {
  HideLoading();
  ShowMsg(message);  // if the message is empty, ShowMsg shows nothing
}

// Called when a login was refused. Opens the login screen, because the current page belongs to the previous
// learner.
void StayOutside(const std::string& message) {
  if (!Scenes::ActiveName().starts_with("LoginScene")) {
    LoginFlow::Get().StopActivities();
    GoLoginScene();
  }
  ShowMessage(message);
}

// Opens the app centre after a login, or the login screen if the server has refused the learner. `counters`
// is the server's reply with the number of learned characters; it may be missing.
void OpenHome(const ApiResultInfo& counters) {
  if (counters.IsRefused()) {
    StayOutside(counters.ErrMsg);
    return OfferAnotherLogin();
  }
  HideLoading();
  if (UserDefaultKey::MainNewScenePageIndex.Get() == 0)
    UserDefaultKey::MainNewScenePageIndex.Set(SubApps::Chinese.homePage);
  Scenes::Load(ApplicationUtil::GetMainSceneName());
}

void GoOn() {
  HostDevice::TellAndroid("StopLoginBgm");
  if (std::exchange(ApplicationUtil::loginType, AfterLogin::Home) == AfterLogin::Settings)
    return PackageSceneHelper::LoadSettingScene();
  UserDal().GetWordNewProgress(OpenHome);
}

}  // namespace

// Runs the steps that prepare a login. The login screen doesn't wait for them, and isn't affected if one
// fails.
void CentreLoginFlow::GetReady() {
  ApplicationUtil::IsInCheckLoginStatus = false;
  auto queue = std::make_shared<ReadyLoginQueue>();
  queue->AddStep(std::make_shared<PrivacyStep>());
  queue->AddStep(std::make_shared<PermissionStep>());
  queue->AddStep(std::make_shared<ChannelStep>());
  queue->AddStep(std::make_shared<PushTokenStep>());
  queue->AddStep(std::make_shared<InitOneClickLoginStep>());
  queue->AddStep(std::make_shared<GetSettingStep>());
  queue->Start();
}

// Stops everything that could disturb the login screen: it ends loading and closes what a lesson has opened.
// It also sets the speed of time to normal, because a paused lesson has stopped it.
void CentreLoginFlow::StopActivities() {
  LoadingCtrl::getInstance().GiveUp();
  BehaviourOf(LevelSceneHelper::appType).LeaveLesson();
  BehaviourOf(AppType::Spell).CloseOwnUi();
  SwitchTo(AppType::Chinese, UiChange::Always);
  Time::SetScale(1);
}

// After a login, the learner's data is updated in several steps, and a server that doesn't answer would delay
// each of them. So a known learner only waits briefly, and the update goes on while the app centre is open.
void CentreLoginFlow::Succeed() {
  const std::function<void(Action)> run = [](const Action& next) { next(); };
  const auto runFirst = WaitBriefly(run, [this] { SucceedOffline(); });
  Refresh(
      {.complete = [runFirst] { runFirst(GoOn); },
       .quit = [runFirst](const std::string& message) { runFirst([message] { StayOutside(message); }); }});
}

void CentreLoginFlow::Refresh(LoginRun::End end) {
  LoginRun::AskForPushToken();
  ShowLoading("正在加载...");  // the loading box stays until the app centre opens or a message appears
  LoginRun::Refresh(std::move(end));
  UserDefaultKey::MainNewScenePageIndex.Set(0);
  ChineseSkipService::getInstance().GetSkipWordList();
  AssistService.GetSetting();
  CommonAssistDal::GetSetting();
}

// Opens the app centre without any requests, because the server doesn't answer and each request would have to
// wait for it.
void CentreLoginFlow::SucceedOffline() {
  HostDevice::TellAndroid("StopLoginBgm");
  UserDefaultKey::MainNewScenePageIndex.Set(0);
  OpenHome({});
}

void CentreLoginFlow::Check(CheckLoginData login) {
  LoginRun::Check(std::move(login), {.complete = [this] { Refresh({.complete = GoOn, .quit = StayOutside}); },
                                     .quit = ShowMessage});
}

void CentreLoginFlow::LoginAgain(std::string mobile) {
  ChineseMergeManager::getInstance().OnChineseLogin(mobile);
}
void CentreLoginFlow::PartnerLoginAgain(std::string mobile, Answer answer) {
  ChineseMergeManagerKdv::getInstance().OnMobileLoginKdv(mobile, answer);
}
void CentreLoginFlow::PartnerLogin(std::string mobile, std::string captcha, Answer answer) {
  ChineseMergeManagerKdv::getInstance().OnMobileKdvByCaptcha(mobile, captcha, answer);
}

}  // namespace sprout
