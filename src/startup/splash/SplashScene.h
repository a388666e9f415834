#pragma once
// The first scene of the application. It asks for the parents' consent until it is given, may show an
// advertisement to a learner who is logged in, and then opens the login scene. On partner tablets and in some
// pad editions it opens a sub-app directly.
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

  void ProtocolConfirm();  // continues the start after the consent and the advertisement

  // The buttons of the advertisement.
  void ClickSkip() { ProtocolConfirm(); }
  void ClickBenotin();  // never shows the advertisement again
  void BtnGoWeb();      // opens the advertisement's page, after the parental gate
  void ClickOpenURL();  // opens the advertisement's page in the system's browser

 private:
  DESCRIBED;
  void ShowCanvasPrivacy();
  void ProtocolClose();  // consent refused: asks a second time
  void ProtocolCloseAgain();
  void ShowConsent(std::string_view ending, Action cancel);
  Task LoadAd();
  void GetetAliyunApiJson();
  void Go();
  void GoByPartnersAccount();  // logs in with the partner tablet's own account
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

// The account id in the login data of a partner tablet; empty if there is none.
std::optional<std::string> GetUnionId(std::string_view partnerData);

}  // namespace sprout
