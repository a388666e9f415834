#pragma once
// The dialog in which parents log in with a phone number and a code, or let the child play as a guest. It can
// also bind the account of a third-party login to a phone number.
#include "accounts/login/PhoneForm.h"
#include "platform/SubApp.h"

namespace sprout {

class AgreementSelect;

class MobileLogin : public PhoneLoginForm {
 public:
  bool IsBinding = false;  // binds a third-party login; set it before the first frame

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
  void AddOtherLogin(const std::string& name);  // adds a third-party login to the list
  void AddOtherLogin();                         // creates the buttons for the listed third-party logins
  void StartGuest();
  void LogIn(const std::string& mobile, const std::string& captcha);
  static void Accept(const LoginResult<UserInfo>& login);
  void LogInOnPartnerTablet(const std::string& mobile, const std::string& captcha);

  Ref<Object> objGuest, objKdvHint, otherText, otherLoginType;
  Ref<AgreementSelect> objBottom;
  std::string loginListForMogile;  // names of the third-party buttons, separated by ","
  AppType appTypeTemp = AppType::Chinese;
};

}  // namespace sprout
