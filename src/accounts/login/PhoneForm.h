#pragma once
// The base of all dialogs that ask for a phone number and the code from a text message; see "ui/PhoneForm".
#include "accounts/AccountClient.h"
#include "engine/core/Object.h"

namespace sprout {

class Button;
class CaptchaButton;
class GlobalUi;
class Picture;
class Text;
class TextInput;

class PhoneForm : public Component {
 protected:
  DESCRIBED;
  virtual GlobalUi& Ui() const;                // the sub-app's message boxes
  void Say(const std::string& message) const;  // an empty message shows nothing
  bool CheckNumberAndCode() const;             // if the input is invalid, says why and returns false
  CaptchaButton& Captcha() const;
  // Fills in the last phone number that was used. Returns true if it is one that could not be bound because
  // another account has it.
  bool FillNumber() const;

  Ref<TextInput> inputMobile, inputCaptcha;
};

// A phone form that logs in at the literacy back end. It can also bind a third-party login to the number.
class PhoneLoginForm : public PhoneForm {
 public:
  LoginType loginType = LoginType::None;  // kind of the third-party login
  std::string SnsInfo;
  std::function<void(UserInfo)> SuccessCallback;
  std::function<void(std::string mobile, std::string captcha)> NeedReadNameCallback;
  Action MobileLoginClose;

  void MobileValueChange() { CheckInput(); }
  void CaptchaValueChange() { CheckInput(); }
  void Awake() override;

 protected:
  DESCRIBED;
  void CheckInput();  // enables the login button once both lines are filled in
  void Bind();

  Ref<Button> btnLogin;
  Ref<Text> btnLoginText;
  Asset<Picture> sLoginOn, sLoginOff;
};

}  // namespace sprout
