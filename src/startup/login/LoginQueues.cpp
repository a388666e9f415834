// What runs when a screen starts one of the queues of accounts/LoginQueues.h.
#include "accounts/LoginQueues.h"

#include "accounts/AccountClient.h"
#include "accounts/Membership.h"
#include "accounts/centre/CommonAssistDal.h"
#include "accounts/centre/CommonMergeManager.h"
#include "accounts/login/LoginSteps.h"
#include "engine/device/HostDevice.h"
#include "engine/scene/Scenes.h"
#include "literacy/login/LiteracyLogin.h"
#include "literacy/login/LoginRun.h"
#include "navigation/loading/PackageSceneHelper.h"
#include "net/Assist.h"
#include "platform/ApplicationUtil.h"
#include "progress/characters/ChineseSkipService.h"
#include "startup/login/StartSteps.h"
#include "ui/GameManager.h"

namespace sprout {
namespace {

// Every failed login ends here. The loading box goes first, or it would stay up behind the
// message.
void ShowMessage(const std::string& message) {
  GameManager::Instance().HideLoading();
  GameManager::Instance().ShowMsg(message);  // an empty one shows nothing
}

// The login scene waits for the child, whatever becomes of these steps.
void GetReady() {
  ApplicationUtil::IsInCheckLoginStatus = false;
  auto queue = std::make_shared<StepQueue>();
  queue->AddStep(std::make_shared<PrivacyStep>());
  queue->AddStep(std::make_shared<PermissionStep>());
  queue->AddStep(std::make_shared<ChannelStep>());
  queue->AddStep(std::make_shared<PushTokenStep>());
  queue->AddStep(std::make_shared<InitOneClickLoginStep>());
  queue->AddStep(std::make_shared<GetSettingStep>());
  queue->Start();
}

// Last stage of a login. If the progress request failed, no scene is loaded and the user stays
// where they are with the message.
void OpenHome(bool isOk, const std::string& message) {
  if (!isOk) return ShowMessage(message);
  GameManager::Instance().HideLoading();
  // Succeed has reset the index to 0, so a fresh login normally lands on page 3, the literacy page
  // in SubAppDoors.cpp. An index chosen in the meantime is kept.
  if (UserDefaultKey::MainNewScenePageIndex.Get() == 0) UserDefaultKey::MainNewScenePageIndex.Set(3);
  Scenes::Load(ApplicationUtil::GetMainSceneName());
}

void GoOn() {
  HostDevice::TellAndroid("StopLoginBgm");
  // Reading loginType also resets it, so the detour counts for one login: a 2 leads to the
  // settings now, and the next login finds 0 and goes home.
  if (std::exchange(ApplicationUtil::loginType, 0) == 2) return PackageSceneHelper::LoadSettingScene();
  UserDal().GetWordNewProgress(OpenHome);
}

// Runs after a successful Check, or directly when a screen starts SuccessLogin. Control passes
// from Refresh to GoOn and then to OpenHome; any of them that fails ends in ShowMessage.
void Succeed() {
  LoginRun::AskForPushToken();
  GameManager::Instance().ShowLoading("正在加载...");  // until the home opens or a message is shown
  LoginRun::Refresh({.complete = GoOn, .quit = ShowMessage});
  UserDefaultKey::MainNewScenePageIndex.Set(0);
  // These three requests run beside the refresh; nothing here waits for their results, so they
  // don't hold up the home.
  ChineseSkipService::getInstance().GetSkipWordList();
  AssistService.GetSetting();
  CommonAssistDal::GetSetting();
}

// Success leads straight into Succeed, so a screen that starts the check needn't start
// SuccessLogin as well.
void Check(CheckLoginData login) {
  LoginRun::Check(std::move(login), {.complete = Succeed, .quit = ShowMessage});
}

// The initializer runs during static initialization and fills in the function pointers, so screens
// can start the queues without depending on this code. They mustn't be called from other static
// initializers, whose order relative to this one isn't fixed.
const bool areSet = [] {
  ReadyLogin::run = GetReady;
  CheckLogin::run = Check;
  SuccessLogin::run = Succeed;
  LoginHelp::loginAgain = [](std::string mobile) {
    ChineseMergeManager::getInstance().OnChineseLogin(mobile);
  };
  LoginHelp::partnerLoginAgain = [](std::string mobile, LoginHelp::Answer answer) {
    ChineseMergeManagerKdv::getInstance().OnMobileLoginKdv(mobile, answer);
  };
  LoginHelp::partnerLogin = [](std::string mobile, std::string captcha, LoginHelp::Answer answer) {
    ChineseMergeManagerKdv::getInstance().OnMobileKdvByCaptcha(mobile, captcha, answer);
  };
  LoginHelp::showWebService = CommonMergeManager::ShowWebService;
  LoginHelp::isPopularize = CommonMergeManager::IsPopularize;
  return true;
}();

}  // namespace
}  // namespace sprout
