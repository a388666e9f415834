// The knowledge edition's dialog for logging in: by phone number and code, as a guest, through the carrier or
// with a partner's tablet. The device answers its object, "KnowMobileLogin".
#include "accounts/consent/AgreementSelect.h"
#include "accounts/login/CaptchaButton.h"
#include "accounts/login/PhoneForm.h"
#include "engine/core/World.h"
#include "engine/device/HostDevice.h"
#include "engine/ui/TextInput.h"
#include "knowledge/login/KnowledgeMergeManager.h"
#include "platform/ApplicationUtil.h"

namespace sprout {

class KnowMobileLogin : public PhoneForm {
 public:
  void Start() override {
    btnVerify->mayAsk = [this] { return objBottom->CheckIsSecect(); };
    btnVerify->request = [](std::string mobile, ModelCallback<bool> sent) {
      KnowledgeUserDal().GetCaptcha(mobile, sent);
    };
    inputMobile->text = UserDefaultKey::MobileLoginAgain.Get();
    if (!ApplicationUtil::alreadyBoundPhoneNum.empty()) {
      inputMobile->text = std::exchange(ApplicationUtil::alreadyBoundPhoneNum, {});
      objClose->SetActive(true);
      objGuest->SetActive(false);
    }
    if (HostDevice::Get().IsAndroid() && HostDevice::Get().Call("CheckEnvAvailable") == Value(true))
      HostDevice::TellAndroid("GetOneLoginToken");
  }

  void onGuestLogin() {
    if (objBottom->CheckIsSecect()) Logins().OnKnowledgeLogin({});
  }

  void onClickMobileLogin() {
    if (objBottom->CheckIsSecect() && CheckNumberAndCode())
      Logins().OnKnowledgeCaptchaLogin(inputMobile->text, inputCaptcha->text);
  }

  void onClickCaptcha() { btnVerify->onClickCaptcha(); }

  void OnCorbalentLogin() {
    if (objBottom->CheckIsSecect()) HostDevice::TellAndroid("getSerrinUserData", {"1"});
  }

  void OnFenwistorLogin() {
    if (objBottom->CheckIsSecect()) HostDevice::TellAndroid("goVLStandardAuthLogin");
  }

  void AgreementSelectTrue() { objBottom->SetSelect(true); }
  void OnClose() { Destroy(object); }

  // Answers of the device.
  void LoginSuccess(std::string token) {
    HostDevice::TellAndroid("ApplicationAuthority");
    Logins().OnKnowledgeOneClickLogin(token);
  }
  void OnCorbalentLoginCallBack(std::string data) { Logins().OnCorbalentLogin(data); }
  void OnFenwistorLoginCallBack(std::string data) { Logins().OnFenwistorLogin(data); }

  Ref<Object> objClose, objGuest;
  Ref<CaptchaButton> btnVerify;
  Ref<AgreementSelect> objBottom;

 private:
  static KnowledgeMergeManager& Logins() { return KnowledgeMergeManager::getInstance(); }
};

DESCRIBE(KnowMobileLogin, Base(PhoneForm), Field(objClose), Field(objGuest), Field(btnVerify),
         Field(objBottom), Method(onGuestLogin), Method(onClickMobileLogin), Method(onClickCaptcha),
         Method(OnCorbalentLogin), Method(OnFenwistorLogin), Method(AgreementSelectTrue), Method(OnClose),
         Method(LoginSuccess), Method(OnCorbalentLoginCallBack), Method(OnFenwistorLoginCallBack));

}  // namespace sprout
