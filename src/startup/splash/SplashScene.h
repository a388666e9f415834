#pragma once
// The first scene of the application. It asks for the parents' consent as long as they haven't given it. If a
// learner is logged in, it may show an advert. Then it opens the login screen; on some partner companies'
// tablets it opens a sub-app directly.
#include <string>

#include "engine/core/Bus.h"
#include "engine/core/Frame.h"
#include "engine/core/Object.h"
#include "startup/splash/SplashAdvert.h"

namespace sprout {

class SplashScene : public Component {
 public:
  void Awake() override;
  void Start() override;

  void ProtocolConfirm();  // goes on after the consent, or after the advert

  // The following functions are called by the buttons of the advert.
  void ClickSkip() { ProtocolConfirm(); }
  void ClickBenotin();  // turns the advert off for good
  // Opens the web page to which the advert leads. Parents have to pass the parental gate first.
  void BtnGoWeb();
  void ClickOpenURL();  // opens the web page to which the advert leads, in the system's browser

 private:
  DESCRIBED;
  void ShowCanvasPrivacy();
  void ProtocolClose();  // asks for consent a second time, because parents have refused it
  void ProtocolCloseAgain();
  void ShowConsent(std::string_view ending, Action cancel);
  Task LoadAd();
  void GetetAliyunApiJson();
  void Go();
  void LogInByPartner();  // continues with the account that the tablet's manufacturer supplies
  void GoByPadAction();
  void LoginByPartner(bool isLoggedIn);
  void BeginCountdown();
  void CloseParentalgateUI() { BeginCountdown(); }

  std::string fromApp;
  Ref<SplashAdvert> advert;
  Subscription gateClosed;
  Timer countdown;
  int second = 5;
  bool hasStarted = false;
  Timer longestWait;
};

// Returns the account's id from the login data of a tablet's manufacturer; nothing if it has none.
std::optional<std::string> GetUnionId(std::string_view partnerData);

}  // namespace sprout
