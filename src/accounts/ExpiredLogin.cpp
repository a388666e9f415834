#include "accounts/ExpiredLogin.h"

#include "accounts/Membership.h"
#include "engine/scene/Scenes.h"
#include "platform/ApplicationUtil.h"
#include "platform/SubAppBehaviour.h"
#include "ui/GameManager.h"
#include "ui/SwitchTo.h"

namespace sprout {

// The answer may come late, over a lesson: its bar outlives its scene, and time may stand still.
static void LeaveLesson() {
  BehaviourOf(LevelSceneHelper::appType).LeaveLesson();
  BehaviourOf(AppType::Spell).CloseOwnUi();
  SwitchTo(AppType::Chinese, UiChange::Always);
  Time::SetScale(1);
}

void EndExpiredLogin() {
  ApplicationUtil::LoginOutMember();
  const std::string& scene = Scenes::ActiveName();
  if (scene != "LoginScene" && scene != "LoginScenePad") {
    LeaveLesson();
    Scenes::Load(ApplicationUtil::IsDeviceForPad() ? "LoginScenePad" : "LoginScene");
  }
  GameManager::Instance().HideLoading();
  GameManager::Instance().ShowMsg("当前登录验证失败，\n请重新登录！");
}

void GoLoginScene() {
  const bool hasOwn =
      ApplicationUtil::GetFromAppForPackage() == ApplicationUtil::AppKnow && Scenes::Exists("LoginSceneKnow");
  const std::string scene = hasOwn ? "LoginSceneKnow" : "LoginScene";
  Scenes::Load(ApplicationUtil::IsDeviceForPad() ? scene + "Pad" : scene);
}

void ApplicationUtil::LoginOutAll() {
  LoginOutMember();
  LeaveLesson();
  GoLoginScene();
}

}  // namespace sprout
