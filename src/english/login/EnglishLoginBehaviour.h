#pragma once
// The login screen of the edition built around the English sub-app. It logs in only at the English back end,
// and then opens the app centre. If a login is stored on the device, it is checked at once, and the child
// only has to tap the start button.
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

  // Functions that open links for parents. They are defined in EnglishLoginLinks.cpp.
  void ClickVideo();
  void OnCallCustomerServiceBtn();
  void OnShareBtn();
  void ClickReport();
  void ClickReport2() { ClickReport(); }

  // Functions that the device calls after a login with an account of another provider.
  void onClickOneLogin(std::string token);
  void LoginWeixinCallBack(std::string data) { LogInBy(LoginType::WeiXin, data); }
  void LoginQQCallBack(std::string data) { LogInBy(LoginType::QQ, data); }
  void LoginXiaomiCallBack(std::string data) { LogInBy(LoginType::xiaomi, data); }
  void FenwistorCallBack(std::string data) { LogInBy(LoginType::fenwistor, data); }
  void LoginCorbalentCallBack(std::string data) { LogInBy(LoginType::corbalent, data); }
  void LoginWeixinFail(std::string message) { LoginFailed(LoginType::WeiXin, message); }
  void LoginQQFail(std::string message) { LoginFailed(LoginType::QQ, message); }
  void ReleaseWeixinLogin() {}  // called by the device after the user has cancelled a login
  void ReleaseQQLogin() {}

  void Awake() override;
  void Start() override;

 private:
  DESCRIBED;
  void StarOpenPrivacy();
  // Checks the stored login. If `goesOn` is true and the login is valid, then opens the app centre.
  void VerifyToken(bool goesOn);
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
  std::optional<UserInfo> info;  // the account of the stored login; empty until the back end has confirmed it
  std::string huaweiPuchToken;  // the device's address for push messages; empty unless the scene file sets it
  bool isFirstShowOneLogin = false;
  // True if the back end has refused the stored login; a parent then has to log in again.
  bool isRefused = false;
  Subscription consent;
};

}  // namespace sprout
