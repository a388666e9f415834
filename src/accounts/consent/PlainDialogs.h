#pragma once
// Simple dialogs without animation; they close as soon as a button is pressed.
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

class PrivacyBehaviour : public Component {  // pinyin's privacy dialog
 public:
  void ClickAgree();
  void ClickReject();
};

// Says that too many devices use the account. The buttons switch to another account or keep this one.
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
