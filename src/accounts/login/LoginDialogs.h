#pragma once
// Functions that open the dialogs shared by several login screens.
#include "engine/core/Frame.h"
#include "engine/core/Object.h"

namespace sprout {

class AudioSource;
class Text;

Object* OpenMobileLogin(Object* parent = nullptr);
// Shows, once after each logout, which account was logged out, with a button to log in to it again. Returns
// false if there is nothing to show.
bool TellOfLogout();
void CheckOnLogin();  // starts the one-tap login of the phone's carrier
void OpenTooManyDevices(Action onSwitch, bool confirmLogsOut = false);
// Opens the phone dialog on a login scene after the known account was refused: the start button would only
// try the same account again.
void OfferAnotherLogin();
// Warns that the progress of a guest does not move to the account being logged in to, and tells parents how
// to find it again. `then` runs if they agree, or at once if there is nothing to lose.
void TellLeavingGuest(bool isLeaving, Action then);
void TellLeavingGuest(const auto& membership, int newLearner, Action then) {
  TellLeavingGuest(membership.IsLogin() && membership.Guest() && membership.UserId() != newLearner,
                   std::move(then));
}
// Logs in as a guest, runs all checks and opens the home screen. Ignored while such a login is running.
void LoginAsGuest();
// Opens the web page for reporting harmful content, after the parental gate and a confirmation.
void OfferReportCentre();

// The dialog that says which account was logged out and offers to log in to it again by phone.
class LoginAgain : public Component {
 public:
  void onClickGoLogin();
  void onClickClose();
  void Start() override;

 private:
  DESCRIBED;
  Ref<Text> textPhoneNum;
};

// A panel with a button for every third-party login.
class LoginTypeBehaviour : public Component {
 public:
  void AddOtherLogin(std::string name);
  void AddMainLogin(std::string name);
  void AddLoginForIos() { AddOtherLogin("LoginApple"); }
  void ClickMobile();
  void ClickClose();
  void Awake() override;

 private:
  DESCRIBED;
  void AddLoginForAndroid();
  Object* Add(std::string name, std::string_view place);
  std::string loginListForMogile;  // names of the buttons, separated by ","
  Ref<AudioSource> audioDub;
};

// Animates the parts of a login screen to their places when they appear.
class LoginBtnMove : public Component {
  void Start() override;
};
class LoginInputMove : public Component {
  void Start() override;
};
class LoginBrumo : public Component {
  void Start() override;
};
class LoginPlane : public Component {
  void Start() override;
};

}  // namespace sprout
