/*
 * Offers the login of the tablet's manufacturer, with the object's name as the link to the device.
 * Start derives the name from the channel, ClickOtherLogin passes it to AskProvider, and the
 * device's reply to that name starts a ProviderLogin.
 */
#include "english/login/MobileLoginOther.h"

#include "accounts/login/LoginProvider.h"
#include "engine/core/Words.h"
#include "engine/core/World.h"
#include "engine/device/HostDevice.h"
#include "platform/ApplicationUtil.h"
#include "ui/Say.h"

namespace sprout {

void MobileLoginOther::Start() {
  // Off Android the channel is empty, so the button keeps its picture and the object its name.
  // "Corbalent" loads `mobileLogin_corbalent` and names the object "LoginCorbalent".
  const std::string channel = HostDevice::Get().IsAndroid() ? ApplicationUtil::GetUmConfigTagStr() : "";
  if (channel != "Corbalent" && channel != "Fenwistor") return;
  btnOtherLogin->picture =
      Load<Picture>(fmt::format("Sprites/moblieLogin/mobileLogin_{}", LowerCase(channel)));
  // Gives the object the name to which the device sends the result of the login.
  object->SetName("Login" + channel);
}

void MobileLoginOther::ClickOtherLogin() {
  // Nothing is asked of the provider until the agreement is ticked.
  if (bottomAgreementSelect->CheckIsSecect()) AskProvider(object->Name());
}

void MobileLoginOther::LoginCorbalentFail(std::string message) { ShowMsg(std::move(message)); }

void MobileLoginOther::GoPhoneLogin() {
  if (GoPhoneLoginAction) GoPhoneLoginAction();
}

void MobileLoginOther::onCloseMobileLogin() {
  if (MobileLoginClose) MobileLoginClose();
  Destroy(object);
}

DESCRIBE(MobileLoginOther, Field(btnOtherLogin), Field(bottomAgreementSelect), Method(ClickOtherLogin),
         Method(GoPhoneLogin), Method(onCloseMobileLogin), Method(LoginCorbalentCallBack),
         Method(FenwistorCallBack), Method(LoginXiaomiCallBack), Method(LoginCorbalentFail),
         Method(FenwistorFail));

}  // namespace sprout
