/*
 * Checks the form, sends the number and the code, and on success switches the application to the
 * account in the reply. onBindingMobile starts the request, TakeOver changes the account and the
 * progress, and Bound updates the screens and reports success. The dialog is only hidden at first
 * and destroyed once the user has closed that message.
 */
#include "settings/pinyin/SettingBindMobile.h"

#include "accounts/Membership.h"
#include "accounts/UserDalSpell.h"
#include "accounts/login/CaptchaButton.h"
#include "engine/core/World.h"
#include "engine/ui/TextInput.h"
#include "pinyin/progress/ProgressService.h"
#include "pinyin/ui/GameManagerSpell.h"
#include "platform/PreferenceKeys.h"
#include "settings/pinyin/PinyinHome.h"

namespace sprout {
namespace {

// Makes the account to which the phone number belongs the current one. Its progress is merged with the
// progress on the device, so that results which weren't uploaded yet are kept.
void TakeOver(const UserDalSpell::Binding& binding) {
  ProgressService& progress = ProgressService::getInstance();
  // If the reply has no user, the current account stays and only the progress is compared.
  if (binding.user) {
    // The ids must be compared before CurLoginUser is replaced, while the old account is still the
    // current one.
    const bool isAnother = binding.user->UserId != MembershipPinYin.UserId();
    MembershipPinYin.CurLoginUser = binding.user;
    AppConstSpell::UserDefault_UserId.Set(binding.user->UserId);
    AppConstSpell::UserDefault_UserToken.Set(binding.user->UserToken);
    if (isAnother) progress.ResetList();
  }
  progress.CompareCloudProgress(binding.progress);
  progress.SetTotalProgress();
}

}  // namespace

GlobalUi& SettingBindMobile::Ui() const { return GameManagerSpell::Provide(); }

void SettingBindMobile::Awake() {
  Captcha().say = [this](std::string message) { Say(message); };
  Captcha().request = [](std::string mobile, ModelCallback<bool> then) {
    UserDalSpell().GetCaptcha(std::move(mobile), std::move(then));
  };
}

void SettingBindMobile::onBindingMobile() {
  if (!CheckNumberAndCode()) return;
  Ui().ShowLoading("正在绑定...");
  const auto answered = [self = Ref(this)](const UserDalSpell::Binding& binding) {
    GameManagerSpell::Provide().HideLoading();
    // The account is taken over even if the dialog has gone, since the back end has already bound
    // the number. For the same reason the loading box is hidden without using `self`.
    if (binding) TakeOver(binding);
    if (self) binding ? self->Bound() : self->Say(binding.ErrMsg);
  };
  UserDalSpell().BindingMobile(inputMobile->text, inputCaptcha->text, answered);
}

void SettingBindMobile::Bound() {
  object->SetActive(false);
  // A guest login skips the updates of the parents' page and the home screen.
  if (bindingType != BindingTypeSpell::GuestLogin) {
    if (Object* panel = FindObject("panelSystem")) CallOnObject(panel, "RefreshMobile");
    PinyinHome::ShowProgress();
  }
  Ui().ShowMsg("手机号码绑定成功", [self = Ref(this)] {
    if (self && self->BindingCallback) self->BindingCallback();
    // Checks `self` again because BindingCallback may have destroyed the dialog.
    if (self) self->onClose();
  });
}

void SettingBindMobile::onClose() {
  if (CancelBindingCallback) CancelBindingCallback();
  Destroy(object);
}

DESCRIBE(SettingBindMobile, Base(PhoneForm), Method(onBindingMobile), Method(onClose));

}  // namespace sprout
