#pragma once
// A login panel for tablets whose manufacturer has its own accounts. Its only button logs in with such an
// account. It belongs to the edition built around the English sub-app.
#include "accounts/consent/AgreementSelect.h"
#include "engine/ui/Image.h"
#include "english/login/EnglishLogins.h"

namespace sprout {

class MobileLoginOther : public Component {
 public:
  EnglishLogins::Success OtherLoginCallback;
  EnglishLogins::Binding OtherBindingCallback;
  Action GoPhoneLoginAction, MobileLoginClose;

  void ClickOtherLogin();
  void GoPhoneLogin();
  void onCloseMobileLogin();
  EnglishLogins::ProviderLogin LoginOf(LoginType type, std::string data) const {
    return {type, std::move(data), object, OtherLoginCallback, OtherBindingCallback};
  }

  // Functions that the device calls with the result of the login.
  void LoginCorbalentCallBack(std::string data) { LogIn(LoginType::corbalent, data); }
  void FenwistorCallBack(std::string data) { LogIn(LoginType::fenwistor, data); }
  void LoginXiaomiCallBack(std::string data) { LogIn(LoginType::xiaomi, data); }
  void LoginCorbalentFail(std::string message);
  void FenwistorFail(std::string message) { LoginCorbalentFail(std::move(message)); }

  void Start() override;

 private:
  DESCRIBED;
  void LogIn(LoginType type, std::string data) { LoginOf(type, std::move(data)).Start(); }

  Ref<Image> btnOtherLogin;
  Ref<AgreementSelect> bottomAgreementSelect;
};

}  // namespace sprout
