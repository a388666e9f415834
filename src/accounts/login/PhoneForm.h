#pragma once
// Shared by all dialogs that take a phone number and the code of a text message; see "ui/PhoneForm".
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
  virtual GlobalUi& Ui() const;                // whose boxes it uses
  void Say(const std::string& message) const;  // nothing for an empty one
  bool CheckNumberAndCode() const;             // tells what is wrong
  CaptchaButton& Captcha() const;
  // Begins with the last number, or with one that was refused since it is bound already; true for the latter.
  bool FillNumber() const;

  Ref<TextInput> inputMobile, inputCaptcha;
};

// A phone form that logs in at the literacy back end, and can join a login elsewhere to the number.
class PhoneLoginForm : public PhoneForm {
 public:
  LoginType loginType = LoginType::None;  // of the login elsewhere
  std::string SnsInfo;
  std::function<void(UserInfo)> SuccessCallback;
  std::function<void(std::string mobile, std::string captcha)> NeedReadNameCallback;
  Action MobileLoginClose;

  void MobileValueChange() { CheckInput(); }
  void CaptchaValueChange() { CheckInput(); }
  void Awake() override;

 protected:
  DESCRIBED;
  void CheckInput();  // the button sleeps until both lines hold text
  void Bind();

  Ref<Button> btnLogin;
  Ref<Text> btnLoginText;
  Asset<Picture> sLoginOn, sLoginOff;
};

}  // namespace sprout
