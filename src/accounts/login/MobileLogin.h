#pragma once
// The dialog in which parents log in with a phone number and a code, or let the child play as a guest. After
// a login with another company's account, it can also bind a phone number to that account.
#include "accounts/login/PhoneForm.h"
#include "platform/SubApp.h"

namespace sprout {

class AgreementSelect;

class MobileLogin : public PhoneLoginForm {
 public:
  // Whether the dialog binds a phone number instead of logging in. Set it before the dialog's first frame.
  bool IsBinding = false;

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
  // Adds the button `name` to the list of logins with other companies' accounts.
  void AddOtherLogin(const std::string& name);
  void AddOtherLogin();  // creates a button for each login with another company's account
  void StartGuest();
  void LogIn(const std::string& mobile, const std::string& captcha);
  static void Accept(const LoginResult<UserInfo>& login);
  void LogInOnPartnerTablet(const std::string& mobile, const std::string& captcha);

  Ref<Object> objGuest, objKdvHint, otherText, otherLoginType;
  Ref<AgreementSelect> objBottom;
  std::string loginListForMogile;  // names of the buttons for other companies' logins, separated by ","
  AppType appTypeTemp = AppType::Chinese;
};

}  // namespace sprout
