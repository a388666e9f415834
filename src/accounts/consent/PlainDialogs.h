#pragma once
// Simple dialogs without animation. They close as soon as the user presses a button.
#include <string>

#include "engine/core/Frame.h"
#include "engine/core/Object.h"

namespace sprout {

class Text;

class PlainDialog : public Component {
 public:
  Action actionConfirm, actionCancel;
  bool isDestroyWhenCancel = true;
  void OnBtnConfirm();
  void OnBtnCancel();
};
using ProtocolTwo = PlainDialog;
using ProtocolAgain = PlainDialog;
using ProtocolOnePinYin = PlainDialog;
using EnglishProtocolOne = PlainDialog;

// The pinyin sub-app's dialog that asks for consent to the privacy policy.
class PrivacyBehaviour : public Component {
 public:
  void ClickAgree();
  void ClickReject();
};

// Tells the user that too many devices use the account. One button switches to another account, the other one
// keeps this account.
class KdvTooMany : public Component {
 public:
  Action SwitchAction, ConfirmAction;
  void ClickSwitch();
  void ClickConfirm();
  void Start() override;

 private:
  DESCRIBED;
  Ref<Text> textTitle;
};

std::string TooManyDevicesMessage(const std::string& userId);

}  // namespace sprout
