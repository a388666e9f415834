#pragma once
// Dialogs that come down from above over a darkening mask and leave downwards: the first consent, that of the
// login screen, and the question to guests. Their templates have the children "PanelMask" and "Protocol1",
// the box. Whoever opens one sets the actions and calls Show.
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
  void Leave(Action then);  // runs it once the dialog is out of sight
  float pause = 0.1f;       // before it comes

 private:
  Task SlideIn();
  Task SlideOut(Action then);
  Ref<Object> protocol1, panelMask;
  bool leaves = false;
};

// Before anything else: agreement and privacy policy.
class ProtocolOne : public SlidingDialog {
 public:
  ProtocolOne() { pause = 0.02f; }
  void OnBtnConfirm() override;
  void OnBtnCancel() override;
  void OnBtnCancelAgain();  // ends the application
};

class LoginPrivacyDialog : public SlidingDialog {
 public:
  void OnBtnConfirm() override;
  void OnBtnCancel() override;
};

// Offers a guest to bind a phone before the account is left.
class TouristChoice : public SlidingDialog {
 public:
  void OnBtnConfirm() override;
  void OnBtnCancel() override;
  void ClickAgreement();
  void ClickPolicy();
  void ClickLink(std::string index) { index == "2" ? ClickPolicy() : ClickAgreement(); }
};

}  // namespace sprout
