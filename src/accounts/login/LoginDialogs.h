#pragma once
// Functions that open the dialogs that several login screens share.
#include "engine/core/Frame.h"
#include "engine/core/Object.h"
#include "ui/Say.h"

namespace sprout {

class AudioSource;
class Text;

Object* OpenMobileLogin(Object* parent = nullptr);
// Says which account was logged out, and offers to log in to it again. It does so once after each logout.
// Returns false if there is nothing to say.
bool TellOfLogout();
void CheckOnLogin();  // starts the login with one tap that the phone's carrier offers
void OpenTooManyDevices(Action onSwitch, bool confirmLogsOut = false);
// Opens the dialog for logging in with a phone number, because the learner's account was refused. The start
// button alone would only try that account again.
void OfferAnotherLogin();
// Warns parents that a guest's progress isn't moved to the account to which they log in, and says how to find
// it again. `then` runs if they agree, `cancelled` if not.
void TellLeavingGuest(Action then, Action cancelled = {});
bool HasLearned();  // whether the learner has made progress in any sub-app
// Logs in with a phone number and the code from a text message. Before another account replaces a guest who
// has learned something, the parents are asked, unless they have closed `form` meanwhile. If they cancel,
// everything stays as it was, and the code stays valid.
void LogInByPhone(const auto& client, const auto& membership, std::string mobile, std::string captcha,
                  Ref<Object> form, auto callback, Action cancelled = {}) {
  const auto answer = [client, mobile, captcha, form, callback, cancelled](const auto& login) {
    if (!login.leavesGuest) return callback(login);
    HideLoading();
    if (!form) return;
    TellLeavingGuest(
        [=] {
          ShowLoading("正在登录...");
          client.MobileLogin(mobile, captcha, callback);
        },
        cancelled);
  };
  const bool keepsGuest = membership.IsLogin() && membership.Guest() && HasLearned();
  client.MobileLogin(mobile, captcha, answer, {}, keepsGuest);
}
// Logs in as a guest, runs all checks and opens the app centre. Does nothing if another guest login is still
// running. A learner who is logged in keeps the account. If the back end has refused that account,
// `mayBeAnother` allows a new guest account in its place.
void LoginAsGuest(bool mayBeAnother = false);
// Opens the web page on which parents can report harmful content. They have to pass the parental gate and
// confirm first.
void OfferReportCentre();

// Says which account was logged out, and offers to log in to it again with its phone number.
class LoginAgain : public Component {
 public:
  void onClickGoLogin();
  void onClickClose();
  void Start() override;

 private:
  DESCRIBED;
  Ref<Text> textPhoneNum;
};

// A panel with a button for each company with whose account users can log in.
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
  std::string loginListForMogile;  // names of the login buttons to create, separated by ","
  Ref<AudioSource> audioDub;
};

// The following components move the parts of a login screen to their places when the screen opens.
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
