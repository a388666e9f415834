/*
 * Handles what the phone dialogs have in common: filling in a number, checking the input and
 * binding a number. While the user types, CheckInput() tests just whether both fields have text;
 * the format is tested by CheckNumberAndCode(), which a derived dialog has to call before it sends
 * anything. Bind() reports through the callbacks that the opener of the dialog has set.
 */
#include "accounts/login/PhoneForm.h"

#include "accounts/login/CaptchaButton.h"
#include "engine/text/Text.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextInput.h"
#include "platform/ApplicationUtil.h"
#include "platform/PhoneNumbers.h"
#include "platform/PreferenceKeys.h"
#include "ui/GameManager.h"
#include "ui/Say.h"

namespace sprout {
namespace {

// The channels are given on a scale to 255 and divided down to the range 0 to 1, so 180 becomes
// about 0.71.
constexpr Color ReadyInk{180 / 255.f, 92 / 255.f, 26 / 255.f, 1},
    WaitingInk{123 / 255.f, 119 / 255.f, 108 / 255.f, 1};

}  // namespace

GlobalUi& PhoneForm::Ui() const { return GameManager::Instance(); }

void PhoneForm::Say(const std::string& message) const {
  if (!message.empty()) Ui().ShowMsg(message);
}

// The number is tested first and the code only if the number passes, so the user gets one message
// at a time.
bool PhoneForm::CheckNumberAndCode() const {
  if (!ApplicationUtil::IsValidPhoneNumber(inputMobile->text.get())) Say("请输入正确的手机号码");
  else if (!ApplicationUtil::IsValidCodeNumber(inputCaptcha->text.get())) Say("请输入四位数字验证码");
  else return true;
  return false;
}

// The template must have a CaptchaButton below this object, since the result is dereferenced.
CaptchaButton& PhoneForm::Captcha() const { return *Ref(object->GetBelow<CaptchaButton>(true)); }

bool PhoneForm::FillNumber() const {
  // exchange() empties the shared number, so it is offered once, and the next form falls back to
  // MobileLoginAgain. Code that depends on the number has to read it before this call.
  const std::string taken = std::exchange(ApplicationUtil::alreadyBoundPhoneNum, {});
  inputMobile->SetText(taken.empty() ? UserDefaultKey::MobileLoginAgain.Get() : taken);
  return !taken.empty();
}

void PhoneLoginForm::Awake() {
  FillNumber();
  // Stays disabled even if a number was filled in, because the code is still missing.
  btnLogin->interactable = false;
  Captcha().request = [](std::string mobile, ModelCallback<bool> then) {
    UserDal().GetCaptcha(std::move(mobile), std::move(then));
  };
}

void PhoneLoginForm::CheckInput() {
  const bool isFilled = !inputMobile->text.get().empty() && !inputCaptcha->text.get().empty();
  btnLogin->interactable = isFilled;
  // The pictures are optional. Without both of them, only the colour of the label shows the state.
  if (sLoginOn && sLoginOff) btnLogin->object->Get<Image>()->SetPicture(isFilled ? sLoginOn : sLoginOff);
  btnLoginText->color = isFilled ? ReadyInk : WaitingInk;
}

void PhoneLoginForm::Bind() {
  Ui().ShowLoading("正在绑定...");
  auto answered = [self = Ref(this)](const LoginResult<UserInfo>& login) {
    HideLoading();
    if (!self) return;
    if (!login.isOk) return self->Say(login.msg);
    // An account takes precedence over a demand for the real name. For the latter, the number and
    // code come from the answer rather than from the fields, which may have been edited since.
    if (login.userInfo && self->SuccessCallback) return self->SuccessCallback(*login.userInfo);
    if (login.NeedsRealName() && self->NeedReadNameCallback)
      self->NeedReadNameCallback(login.mobile, login.captcha);
  };
  UserDal().MobileBinding(inputMobile->text, inputCaptcha->text, loginType, SnsInfo, answered);
}

DESCRIBE(PhoneForm, Field(inputMobile), Field(inputCaptcha));
DESCRIBE(PhoneLoginForm, Base(PhoneForm), Field(btnLogin), Field(btnLoginText), Field(sLoginOn),
         Field(sLoginOff), Method(MobileValueChange), Method(CaptchaValueChange));

}  // namespace sprout
