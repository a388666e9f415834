#pragma once
// The login scene of the English edition. It logs in only at the English back end, and then opens the app
// centre. If an account is stored, its login is checked at once, and the child just taps the start button.
#include "engine/core/Bus.h"
#include "engine/sound/AudioSource.h"
#include "english/login/EnglishMobileLogin.h"

namespace sprout {

class EnglishLoginBehaviour : public Component {
 public:
  void IsOnClickMobile() { onClickMobile(); }
  void onOneClickMobile();
  void onClickGuest();
  void CloseMobileContentA();
  void CloseBinding();
  EnglishLogins::ProviderLogin LoginOf(LoginType type, std::string data);

  // Links for parents, which are defined in EnglishLoginLinks.cpp.
  void ClickVideo();
  void OnCallCustomerServiceBtn();
  void OnShareBtn();
  void ClickReport();
  void ClickReport2() { ClickReport(); }

  // The device calls these methods after a login with another provider's account.
  void onClickOneLogin(std::string token);
  void LoginWeixinCallBack(std::string data) { LogInBy(LoginType::WeiXin, data); }
  void LoginQQCallBack(std::string data) { LogInBy(LoginType::QQ, data); }
  void LoginXiaomiCallBack(std::string data) { LogInBy(LoginType::xiaomi, data); }
  void FenwistorCallBack(std::string data) { LogInBy(LoginType::fenwistor, data); }
  void LoginCorbalentCallBack(std::string data) { LogInBy(LoginType::corbalent, data); }
  void LoginWeixinFail(std::string message) { LoginFailed(LoginType::WeiXin, message); }
  void LoginQQFail(std::string message) { LoginFailed(LoginType::QQ, message); }
  void ReleaseWeixinLogin() {}  // the device calls this after a login was cancelled
  void ReleaseQQLogin() {}

  void Awake() override;
  void Start() override;

 private:
  DESCRIBED;
  void StarOpenPrivacy();
  void VerifyToken(bool goesOn);  // checks the stored login; with `goesOn` it then opens the app centre
  Task ShowTips();
  bool KnowsLearner() const;
  void onClickMobile();
  void onSwitchMobile();
  void onSwitchMobilePhone();
  bool OfferOneClick();
  EnglishMobileLogin* OpenPhonePanel();
  void Refuse(std::string message, TextAnchor align);
  void BindingMobile(LoginType type, std::string data);
  void RaiseButtons(float seconds);
  void LogInBy(LoginType type, std::string data) { LoginOf(type, std::move(data)).Start(huaweiPuchToken); }
  void LoginFailed(LoginType type, const std::string& message);
  EnglishLogins::Success Success();
  void LoginSuccess(const UserInfo& account);
  static void OpenCentre();
  void ShowService();

  Ref<Object> btnContainer, btnStartLearning, CloseMobileContent, loginMobileContent, BindingBackBtn,
      loginTips, panel;
  Ref<Text> version;
  Ref<AudioSource> audioBg, audio;
  Ref<EnglishMobileLogin> binding;
  std::optional<UserInfo> info;  // the stored login's account, once the back end has confirmed it
  std::string huaweiPuchToken;   // the token for push messages; empty unless the scene sets it
  bool isFirstShowOneLogin = false;
  bool isRefused = false;  // the back end has refused the stored login, so the child has to log in again
  Subscription consent;
};

}  // namespace sprout
