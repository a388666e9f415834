#pragma once
// Dialogs that several login screens open.
#include "engine/core/Frame.h"
#include "engine/core/Object.h"

namespace sprout {

class AudioSource;
class Text;

Object* OpenMobileLogin(Object* parent = nullptr);
// The notice that an account was logged out, with the way back to it; once after each logout, else false.
bool TellOfLogout();
void CheckOnLogin();  // asks the phone's carrier at once, if there is one
void OpenTooManyDevices(Action onSwitch, bool confirmLogsOut = false);
// On a login scene, below the message that the known account was refused: its start button alone would only
// repeat that.
void OfferAnotherLogin();
// Before a login makes a guest another learner: what was learned as a guest does not come along, and parents
// hear how to find it again. `then` runs once they agree, or at once when there is nothing to tell.
void TellLeavingGuest(bool isLeaving, Action then);
void TellLeavingGuest(const auto& membership, int newLearner, Action then) {
  TellLeavingGuest(membership.IsLogin() && membership.Guest() && membership.UserId() != newLearner,
                   std::move(then));
}
// Through all checks to the home screen. A second call while one runs does nothing.
void LoginAsGuest();
// Behind the parental gate and a question: the page on which harmful content is reported.
void OfferReportCentre();

// Says that the last account was logged out, and leads to the phone dialog with its number.
class LoginAgain : public Component {
 public:
  void onClickGoLogin();
  void onClickClose();
  void Start() override;

 private:
  DESCRIBED;
  Ref<Text> textPhoneNum;
};

// A panel with a button for every way to log in with an account elsewhere.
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
  std::string loginListForMogile;  // the names of the buttons, with "," between them
  Ref<AudioSource> audioDub;
};

// Parts of login screens that move to their places when they appear.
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
