#pragma once
// The base of all dialogs that ask for a phone number and for the code from a text message. Their templates
// are built on "ui/PhoneForm".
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
  virtual GlobalUi& Ui() const;  // shows the message boxes of the sub-app to which the form belongs
  void Say(const std::string& message) const;  // shows a message, unless it is empty
  // Returns whether the phone number and the code have the right format. If not, tells the user why.
  bool CheckNumberAndCode() const;
  CaptchaButton& Captcha() const;
  // Fills in the phone number that was used last. Returns true if this number belongs to another account and
  // therefore could not be bound.
  bool FillNumber() const;

  Ref<TextInput> inputMobile, inputCaptcha;
};

// A form that logs in to the literacy sub-app with a phone number. It can also bind the number to an account
// of another company's login.
class PhoneLoginForm : public PhoneForm {
 public:
  // With which company's account the user has logged in, if the form binds a phone number to it.
  LoginType loginType = LoginType::None;
  std::string SnsInfo;
  std::function<void(UserInfo)> SuccessCallback;
  std::function<void(std::string mobile, std::string captcha)> NeedReadNameCallback;
  Action MobileLoginClose;

  void MobileValueChange() { CheckInput(); }
  void CaptchaValueChange() { CheckInput(); }
  void Awake() override;

 protected:
  DESCRIBED;
  void CheckInput();  // enables the login button when both input fields are filled in
  void Bind();

  Ref<Button> btnLogin;
  Ref<Text> btnLoginText;
  Asset<Picture> sLoginOn, sLoginOff;
};

}  // namespace sprout
