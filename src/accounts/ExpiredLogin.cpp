/*
 * Ends the stored login and leads back to a login screen. EndExpiredLogin answers a login that was
 * refused; LoginOutAll also releases the device and lets GoLoginScene choose the edition's screen.
 * Both log out before they load a scene.
 */
#include "accounts/ExpiredLogin.h"

#include "accounts/LoginQueues.h"
#include "accounts/Membership.h"
#include "engine/scene/Scenes.h"
#include "platform/ApplicationUtil.h"
#include "ui/Say.h"

namespace sprout {

void EndExpiredLogin() {
  ApplicationUtil::LoginOutMember();
  const std::string& scene = Scenes::ActiveName();
  // Someone who is already on one of these screens stays there and only gets the message.
  if (scene != "LoginScene" && scene != "LoginScenePad") {
    LoginFlow::Get().StopActivities();
    Scenes::Load(ApplicationUtil::IsDeviceForPad() ? "LoginScenePad" : "LoginScene");
  }
  HideLoading();
  ShowMsg("当前登录验证失败，\n请重新登录！");
}

void GoLoginScene() {
  const bool hasOwn =
      ApplicationUtil::GetFromAppForPackage() == ApplicationUtil::AppKnow && Scenes::Exists("LoginSceneKnow");
  const std::string scene = hasOwn ? "LoginSceneKnow" : "LoginScene";
  Scenes::Load(ApplicationUtil::IsDeviceForPad() ? scene + "Pad" : scene);
}

void ApplicationUtil::LoginOutAll() {
  CommonMembership::ReleaseDevice();
  LoginOutMember();
  LoginFlow::Get().StopActivities();
  GoLoginScene();
}

}  // namespace sprout
