#pragma once
// The panel for phone numbers in the edition built around the English sub-app. It logs in with a phone number
// and the code from a text message, or connects another company's account with that number.
#include "accounts/consent/AgreementSelect.h"
#include "accounts/login/PhoneForm.h"
#include "engine/text/Text.h"
#include "english/login/EnglishLogins.h"

namespace sprout {

class EnglishMobileLogin : public PhoneForm {
 public:
  // True: connects `SnsInfo`, an account of another provider, with the phone number; false: logs in. Must be
  // set before the panel is shown.
  bool IsBinding = false;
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
  // true while a request is running; further taps on the button are then ignored
  bool isAsking = false;
};

}  // namespace sprout
