#pragma once
// The login scene of the English edition. It logs in at the English back end only, and then opens the app
// centre. A known account is verified at once and waits for the start button.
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

  // For parents; see EnglishLoginLinks.cpp.
  void ClickVideo();
  void OnCallCustomerServiceBtn();
  void OnShareBtn();
  void ClickReport();
  void ClickReport2() { ClickReport(); }

  // Answers of the device.
  void onClickOneLogin(std::string token);
  void LoginWeixinCallBack(std::string data) { LogInBy(LoginType::WeiXin, data); }
  void LoginQQCallBack(std::string data) { LogInBy(LoginType::QQ, data); }
  void LoginXiaomiCallBack(std::string data) { LogInBy(LoginType::xiaomi, data); }
  void FenwistorCallBack(std::string data) { LogInBy(LoginType::fenwistor, data); }
  void LoginCorbalentCallBack(std::string data) { LogInBy(LoginType::corbalent, data); }
  void LoginWeixinFail(std::string message) { LoginFailed(LoginType::WeiXin, message); }
  void LoginQQFail(std::string message) { LoginFailed(LoginType::QQ, message); }
  void ReleaseWeixinLogin() {}  // cancelled
  void ReleaseQQLogin() {}

  void Awake() override;
  void Start() override;

 private:
  DESCRIBED;
  void StarOpenPrivacy();
  void VerifyToken(bool goesOn);  // into the application, once the login is found good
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
  std::optional<UserInfo> info;  // of the stored login, once it is verified
  std::string huaweiPuchToken;   // for push messages; empty unless the scene sets it
  bool isFirstShowOneLogin = false;
  bool isRefused = false;  // the stored login, which the next start tries again
  Subscription consent;
};

}  // namespace sprout
