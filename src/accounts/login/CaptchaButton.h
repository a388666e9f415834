#pragma once
// Asks for a text message with a code, then counts down a minute before it can be asked for again. It stands
// on the object that is pressed.
#include "accounts/AccountClient.h"
#include "engine/core/Object.h"

namespace sprout {

class Button;
class Text;
class TextInput;

class CaptchaButton : public Component {
 public:
  // Who sends the message, and whether it may be asked for now; set by the dialog.
  std::function<void(std::string mobile, ModelCallback<bool> callback)> request;
  std::function<bool()> mayAsk;
  std::function<void(std::string)> say;  // without it, the message box of the sub-app in use
  void onClickCaptcha();

 private:
  DESCRIBED;
  void Answer(const ApiBoolValueInfo& sent);
  void Say(std::string message) const;
  void BeginCountdown();
  void Ready(bool on);

  Ref<TextInput> inputMobile;
  Ref<Object> textCode;
  Ref<Text> textCountdown;                        // in place of the caption
  std::string unit;                               // behind the seconds
  std::optional<float> askingSize, countingSize;  // of that text, where a dialog has sizes of its own
  std::string asking = "正在获取";
  std::string spOn = "Sprites/Mobile/mobile_verifi_on", spOff = "Sprites/Mobile/mobile_verifi_off";
  bool checksNumber = true;  // else any text that is not empty is sent
  int countdownNum = 0;
  Timer tick;
};

}  // namespace sprout
