#pragma once
// Base of the dialogs that slide in from above over a dark mask and slide out again: the first consent, the
// login screen's privacy dialog and the question to guests. Their templates need the children "PanelMask" and
// "Protocol1", the box. Whoever opens such a dialog sets its actions and calls Show.
#include "engine/core/Frame.h"
#include "engine/core/Object.h"

namespace sprout {

class SlidingDialog : public Component {
 public:
  Action actionConfirm, actionCancel;
  void Show();
  virtual void OnBtnConfirm() = 0;
  virtual void OnBtnCancel() = 0;
  void Awake() override;

 protected:
  bool IsLeaving() const { return leaves; }
  void Leave(Action then);  // slides the dialog out, then runs `then`
  float pause = 0.1f;       // seconds before the dialog slides in

 private:
  Task SlideIn();
  Task SlideOut(Action then);
  Ref<Object> protocol1, panelMask;
  bool leaves = false;
};

// The first dialog ever shown: it asks for consent to the agreement and the privacy policy.
class ProtocolOne : public SlidingDialog {
 public:
  ProtocolOne() { pause = 0.02f; }
  void OnBtnConfirm() override;
  void OnBtnCancel() override;
  void OnBtnCancelAgain();  // refused twice: ends the application
};

class LoginPrivacyDialog : public SlidingDialog {
 public:
  void OnBtnConfirm() override;
  void OnBtnCancel() override;
};

// Suggests to guests that they bind a phone number before they leave the account.
class TouristChoice : public SlidingDialog {
 public:
  void OnBtnConfirm() override;
  void OnBtnCancel() override;
  void ClickAgreement();
  void ClickPolicy();
  void ClickLink(std::string index) { index == "2" ? ClickPolicy() : ClickAgreement(); }
};

}  // namespace sprout
