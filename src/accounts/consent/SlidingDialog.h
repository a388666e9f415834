#pragma once
// The base of dialogs that slide in from above, over a darkened screen, and slide out again. Their templates
// need two children: "PanelMask", which darkens the screen, and "Protocol1", which holds the dialog's
// content. Whoever creates such a dialog sets its actions and then calls Show.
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
  void Leave(Action then);  // slides the dialog out of the screen and then runs `then`
  float pause = 0.1f;       // how long the dialog waits before it slides in, in seconds

 private:
  Task SlideIn();
  Task SlideOut(Action then);
  Ref<Object> protocol1, panelMask;
  bool leaves = false;
};

// The first dialog after the installation. It asks for consent to the user agreement and the privacy policy.
class ProtocolOne : public SlidingDialog {
 public:
  ProtocolOne() { pause = 0.02f; }
  void OnBtnConfirm() override;
  void OnBtnCancel() override;
  void OnBtnCancelAgain();  // ends the application, because the user has refused consent for the second time
};

class LoginPrivacyDialog : public SlidingDialog {
 public:
  void OnBtnConfirm() override;
  void OnBtnCancel() override;
};

// Suggests that guests bind a phone number to their account before they log out of it.
class TouristChoice : public SlidingDialog {
 public:
  void OnBtnConfirm() override;
  void OnBtnCancel() override;
  void ClickAgreement();
  void ClickPolicy();
  void ClickLink(std::string index) { index == "2" ? ClickPolicy() : ClickAgreement(); }
};

}  // namespace sprout
