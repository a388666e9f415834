#pragma once
// The phone panel of the English edition. It logs in with a phone number and the code from a text message,
// or binds another provider's account to that number.
#include "accounts/consent/AgreementSelect.h"
#include "accounts/login/PhoneForm.h"
#include "engine/text/Text.h"
#include "english/login/EnglishLogins.h"

namespace sprout {

class EnglishMobileLogin : public PhoneForm {
 public:
  bool IsBinding = false;  // IsBinding, loginType and SnsInfo must be set before the first frame
  LoginType loginType = LoginType::None;
  std::string SnsInfo;
  EnglishLogins::Success MobileLoginCallback;
  Action MobileLoginClose;

  void onMobileLogin();
  void onCloseMobileLogin();
  void Start() override;

 private:
  DESCRIBED;
  void InitUI();
  bool HasAgreed() const { return IsBinding || bottomAgreementSelect->CheckIsSecect(); }

  Ref<Text> btnLoginText;
  Ref<AgreementSelect> bottomAgreementSelect;
  // a request is running; further taps are ignored, because no loading box covers the button
  bool isAsking = false;
};

}  // namespace sprout
