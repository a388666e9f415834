/*
 * Handles the buttons of simple dialogs, whose owners supply the actions to run. Most buttons go
 * through Answer, which runs the action first and closes the dialog afterwards; the privacy dialog
 * instead stores the consent or quits the application.
 */
#include "accounts/consent/PlainDialogs.h"

#include "accounts/Membership.h"
#include "engine/app/App.h"
#include "engine/text/Text.h"
#include "platform/PreferenceKeys.h"

namespace sprout {
namespace {

// Runs the action of the button that was pressed, and then closes the dialog, unless the action has destroyed
// it.
void Answer(Object* dialog, const Action& given, bool goes = true) {
  Ref<Object> left = dialog;
  // Runs a copy, because the action belongs to the dialog and would be destroyed along with it if
  // it closes the dialog itself.
  if (Action action = given) action();
  if (left && goes) Destroy(left);
}

}  // namespace

void PlainDialog::OnBtnConfirm() { Answer(object, actionConfirm); }
// If isDestroyWhenCancel is false, the dialog stays open after the action.
void PlainDialog::OnBtnCancel() { Answer(object, actionCancel, isDestroyWhenCancel); }

void PrivacyBehaviour::ClickAgree() {
  AppConstSpell::UserDefault_Private.Set(1);
  Destroy(object);
}
// Nothing is stored on refusal, so the preference keeps its earlier value.
void PrivacyBehaviour::ClickReject() { App::Quit(); }

void KdvTooMany::Start() { textTitle->text = TooManyDevicesMessage(std::to_string(Membership.UserId())); }
void KdvTooMany::ClickSwitch() { Answer(object, SwitchAction); }
void KdvTooMany::ClickConfirm() { Answer(object, ConfirmAction); }

std::string TooManyDevicesMessage(const std::string& userId) {
  return fmt::format(
      "此账号（{}）登录设备数超过了最大值，请更换账号后再进行登录。如有问题，请联系客服。\n"
      "也可以用短信验证码登录，最久没用的设备会退出。",
      userId);
}

DESCRIBE(PlainDialog, Field(isDestroyWhenCancel), Method(OnBtnConfirm), Method(OnBtnCancel),
         Alias(ProtocolTwo), Alias(ProtocolAgain), Alias(ProtocolOnePinYin), Alias(EnglishProtocolOne));
DESCRIBE(PrivacyBehaviour, Method(ClickAgree), Method(ClickReject));
DESCRIBE(KdvTooMany, Field(textTitle), Method(ClickSwitch), Method(ClickConfirm));

}  // namespace sprout
