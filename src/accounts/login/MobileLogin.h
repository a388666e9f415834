#pragma once
// The dialog in which parents log in with a phone number and the code of a text message, or let the child in
// as a guest. It can also join a login elsewhere to a phone number.
#include "accounts/login/PhoneForm.h"
#include "platform/SubApp.h"

namespace sprout {

class AgreementSelect;

class MobileLogin : public PhoneLoginForm {
 public:
  bool IsBinding = false;  // set before the first frame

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
  void AddLoginForAndroid();
  void AddOtherLogin(const std::string& name);  // to the list
  void AddOtherLogin();                         // makes the buttons of the stored list
  void StartGuest();
  void LogIn(const std::string& mobile, const std::string& captcha);
  static void Accept(const LoginResult<UserInfo>& login);
  void LogInOnPartnerTablet(const std::string& mobile, const std::string& captcha);

  Ref<Object> objGuest, objKdvHint, otherText, otherLoginType;
  Ref<AgreementSelect> objBottom;
  std::string loginListForMogile;  // the names of further buttons, with "," between them
  AppType appTypeTemp = AppType::Chinese;
};

}  // namespace sprout
