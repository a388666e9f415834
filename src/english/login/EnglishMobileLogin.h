#pragma once
// The phone panel of the English edition. It logs in with a number and the code of a text message, or joins a
// login elsewhere to that number.
#include "accounts/consent/AgreementSelect.h"
#include "accounts/login/PhoneForm.h"
#include "engine/text/Text.h"
#include "english/login/EnglishLogins.h"

namespace sprout {

class EnglishMobileLogin : public PhoneForm {
 public:
  bool IsBinding = false;  // set, like the next two, before the first frame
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
  bool isAsking = false;  // no loading box keeps a second tap away
};

}  // namespace sprout
