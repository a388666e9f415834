/*
 * Guards a request for a verification code against bad numbers and repeated taps. A tap checks the
 * number, disables the button and calls `request`. Answer then either shows an error and enables
 * the button again, or starts a countdown that enables it at 0. Both states of the button are set
 * in Ready, so its picture and texts change together.
 */
#include "accounts/login/CaptchaButton.h"

#include "engine/text/Text.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextInput.h"
#include "platform/ApplicationUtil.h"
#include "platform/PhoneNumbers.h"
#include "ui/Say.h"

namespace sprout {

void CaptchaButton::onClickCaptcha() {
  if (!request || (mayAsk && !mayAsk())) return;
  const std::string mobile = inputMobile->text;
  if (!checksNumber && mobile.empty()) return Say("请输入手机号码");
  if (checksNumber && !ApplicationUtil::IsValidPhoneNumber(mobile)) return Say("请输入正确的手机号码");
  // Disabled before the request goes out, so that a second tap can't send another one while the
  // answer is pending.
  Ready(false);
  textCountdown->text = asking;
  textCountdown->size = askingSize.value_or(ApplicationUtil::IsDeviceForPad() ? 40 : 20);
  request(mobile, [self = Ref(this)](const ApiBoolValueInfo& sent) {
    if (self) self->Answer(sent);
  });
}

void CaptchaButton::Answer(const ApiBoolValueInfo& sent) {
  if (!sent) {
    Say(sent.ErrMsg.empty() ? "获取验证码失败" : sent.ErrMsg);
    return Ready(true);
  }
  textCountdown->size = countingSize.value_or(ApplicationUtil::IsDeviceForPad() ? 60 : 35);
  // BeginCountdown subtracts before it shows the number, so 59 appears at once, and the 59th tick
  // reaches 0 and enables the button.
  countdownNum = 60;
  BeginCountdown();
  tick = Every(1, [this] { BeginCountdown(); }, this);
}

void CaptchaButton::Say(std::string message) const {
  if (say) say(std::move(message));
  else ShowMsg(std::move(message));
}

void CaptchaButton::BeginCountdown() {
  textCountdown->text = std::to_string(--countdownNum) + unit;
  if (countdownNum >= 1) return;
  tick.Cancel();
  Ready(true);
}

void CaptchaButton::Ready(bool on) {
  object->Get<Button>()->interactable = on;
  object->Get<Image>()->SetPicture(Load<Picture>(on ? spOn : spOff));
  textCode->SetActive(on);
  textCountdown->object->SetActive(!on);
}

DESCRIBE(CaptchaButton, Field(inputMobile), Field(textCode), Field(textCountdown), Field(unit),
         Field(checksNumber), Field(asking), Field(spOn), Field(spOff), Field(askingSize),
         Field(countingSize), Method(onClickCaptcha));

}  // namespace sprout
