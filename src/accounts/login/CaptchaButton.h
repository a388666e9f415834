#pragma once
// The button that requests a text message with a login code, then counts down one minute until the next
// request is possible.
#include "accounts/AccountClient.h"
#include "engine/core/Object.h"

namespace sprout {

class Button;
class Text;
class TextInput;

class CaptchaButton : public Component {
 public:
  // `request` sends the message, `mayAsk` says whether it is allowed now. The dialog sets both.
  std::function<void(std::string mobile, ModelCallback<bool> callback)> request;
  std::function<bool()> mayAsk;
  // Shows a message; if unset, the message box of the sub-app in use does.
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
  Ref<Text> textCountdown;                        // countdown shown instead of the caption
  std::string unit;                               // text after the seconds, such as "s"
  std::optional<float> askingSize, countingSize;  // font sizes of textCountdown, if the dialog sets any
  std::string asking = "正在获取";
  std::string spOn = "Sprites/Mobile/mobile_verifi_on", spOff = "Sprites/Mobile/mobile_verifi_off";
  bool checksNumber = true;  // false: sends any text that is not empty
  int countdownNum = 0;
  Timer tick;
};

}  // namespace sprout
