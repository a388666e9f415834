#pragma once
// The button that requests a text message with a verification code. It then counts down one minute, until the
// user can request another one.
#include "accounts/AccountClient.h"
#include "engine/core/Object.h"

namespace sprout {

class Button;
class Text;
class TextInput;

class CaptchaButton : public Component {
 public:
  // `request` asks the back end to send the text message; `mayAsk` says whether the user may request one now.
  // Both are set by the dialog with this button.
  std::function<void(std::string mobile, ModelCallback<bool> callback)> request;
  std::function<bool()> mayAsk;
  // The function that shows a message. Without it, the message box of the sub-app in use shows the message.
  std::function<void(std::string)> say;
  void onClickCaptcha();

 private:
  DESCRIBED;
  void Answer(const ApiBoolValueInfo& sent);
  void Say(std::string message) const;
  void BeginCountdown();
  void Ready(bool on);

  Ref<TextInput> inputMobile;
  Ref<Object> textCode;
  Ref<Text> textCountdown;  // the seconds of the countdown, shown instead of the button's caption
  std::string unit;         // what follows the number of seconds, such as "s"
  // The font sizes of `textCountdown` while the message is requested and while the seconds count down. If
  // empty, the size stays as it is.
  std::optional<float> askingSize, countingSize;
  std::string asking = "正在获取";
  std::string spOn = "Sprites/Mobile/mobile_verifi_on", spOff = "Sprites/Mobile/mobile_verifi_off";
  // Whether the phone number's format is checked. Otherwise, any text that isn't empty is sent.
  bool checksNumber = true;
  int countdownNum = 0;
  Timer tick;
};

}  // namespace sprout
