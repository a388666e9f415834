#pragma once
// The dialog in which parents log in with a phone number and the code of a text message, or let the child in
// as a guest. It can also join a login elsewhere to a phone number.
#include "accounts/AccountClient.h"
#include "engine/core/Object.h"
#include "platform/SubApp.h"

namespace sprout {

class AgreementSelect;
class Button;
class Picture;
class Text;
class TextInput;

class MobileLogin : public Component {
 public:
  bool IsBinding = false;  // set, like the next four, before the first frame
  LoginType loginType = LoginType::None;
  std::string SnsInfo;
  std::function<void(UserInfo)> SuccessCallback;
  std::function<void(std::string mobile, std::string captcha)> NeedReadNameCallback;
  Action MobileLoginClose;

  void MobileValueChange() { CheckInput(); }
  void CaptchaValueChange() { CheckInput(); }
  void InitUI();
  void AddLoginForIos() { AddOtherLogin("LoginApple"); }
  void onMobileLogin();
  void ClickGuest();
  void onCloseMobileLogin();
  void AgreementSelectTrue();

  void Awake() override;
  void Start() override;

 private:
  DESCRIBED;
  void CheckInput();
  void AddLoginForAndroid();
  void AddOtherLogin(const std::string& name);  // to the list
  void AddOtherLogin();                         // makes the buttons of the stored list
  void StartGuest();
  void Bind(const std::string& mobile, const std::string& captcha);
  void LogIn(const std::string& mobile, const std::string& captcha);
  void LogInOnPartnerTablet(const std::string& mobile, const std::string& captcha);

  Ref<Object> objClose, objGuest, objKdvHint, otherText, otherLoginType;
  Ref<AgreementSelect> objBottom;
  Ref<TextInput> inputMobile, inputCaptcha;
  Ref<Button> btnLogin;
  Ref<Text> btnLoginText;
  Asset<Picture> sLoginOn, sLoginOff;
  std::string loginListForMogile;  // the names of further buttons, with "," between them
  AppType appTypeTemp = AppType::Chinese;
};

}  // namespace sprout
