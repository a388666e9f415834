// The login dialog of the edition built around the knowledge courses. Parents can log in with a phone number
// and a text message, as a guest, through the phone's carrier, or with an account of the tablet's
// manufacturer.
#include "accounts/consent/AgreementSelect.h"
#include "accounts/login/CaptchaButton.h"
#include "accounts/login/LoginProvider.h"
#include "accounts/login/PhoneForm.h"
#include "engine/core/World.h"
#include "engine/device/HostDevice.h"
#include "engine/ui/TextInput.h"
#include "knowledge/login/KnowledgeMergeManager.h"

namespace sprout {

class KnowMobileLogin : public PhoneForm {
 public:
  void Start() override {
    Captcha().mayAsk = [this] { return objBottom->CheckIsSecect(); };
    Captcha().request = [](std::string mobile, ModelCallback<bool> sent) {
      KnowledgeUserDal().GetCaptcha(mobile, sent);
    };
    if (FillNumber()) objGuest->SetActive(false);
    if (HasCarrier()) HostDevice::TellAndroid("GetOneLoginToken");
  }

  void onGuestLogin() {
    if (objBottom->CheckIsSecect()) Logins().OnKnowledgeGuestLogin();
  }

  void onClickMobileLogin() {
    if (objBottom->CheckIsSecect() && CheckNumberAndCode())
      Logins().OnKnowledgeCaptchaLogin(inputMobile->text, inputCaptcha->text, object);
  }

  void OnCorbalentLogin() { AskPartner("LoginCorbalent"); }
  void OnFenwistorLogin() { AskPartner("LoginFenwistor"); }

  void AgreementSelectTrue() { objBottom->SetSelect(true); }
  void OnClose() { Destroy(object); }

  // Functions that the device calls with the result of a login.
  void LoginSuccess(std::string token) {
    HostDevice::TellAndroid("ApplicationAuthority");
    Logins().OnKnowledgeOneClickLogin(token);
  }
  void OnCorbalentLoginCallBack(std::string data) { Logins().OnCorbalentLogin(data); }
  void OnFenwistorLoginCallBack(std::string data) { Logins().OnFenwistorLogin(data); }

  Ref<Object> objGuest;
  Ref<AgreementSelect> objBottom;

 private:
  static KnowledgeMergeManager& Logins() { return KnowledgeMergeManager::getInstance(); }
  void AskPartner(std::string_view provider) {
    if (objBottom->CheckIsSecect()) AskProvider(provider);
  }
};

DESCRIBE(KnowMobileLogin, Base(PhoneForm), Field(objGuest), Field(objBottom), Method(onGuestLogin),
         Method(onClickMobileLogin), Method(OnCorbalentLogin), Method(OnFenwistorLogin),
         Method(AgreementSelectTrue), Method(OnClose), Method(LoginSuccess), Method(OnCorbalentLoginCallBack),
         Method(OnFenwistorLoginCallBack));

}  // namespace sprout
