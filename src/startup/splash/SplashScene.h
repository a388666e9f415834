#pragma once
// The first scene. It asks for the parents' consent until it was given once, may show an advertisement to a
// learner who is logged in, and then goes on to the login scene. Tablets of partners and some pad editions
// lead from here straight into an application.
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

  void ProtocolConfirm();  // the real start

  // Skips the advertisement.
  void ClickSkip() { ProtocolConfirm(); }
  void ClickBenotin();  // never again
  void BtnGoWeb();      // after the parents' question
  void ClickOpenURL();  // in the system's browser

 private:
  DESCRIBED;
  void ShowCanvasPrivacy();
  void ProtocolClose();  // asks once more
  void ProtocolCloseAgain();
  void ShowConsent(std::string_view ending, Action cancel);
  Task LoadAd();
  void GetetAliyunApiJson();
  void Go();
  void GoByPartnersAccount();  // the tablet knows a learner of its own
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

// The account within what a partner's tablet tells; none when there is no such thing.
std::optional<std::string> GetUnionId(std::string_view partnerData);

}  // namespace sprout
