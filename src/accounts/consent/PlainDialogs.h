#pragma once
// Questions without motion: they go as soon as they are answered.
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

class PrivacyBehaviour : public Component {  // of the pinyin application
 public:
  void ClickAgree();
  void ClickReject();
};

// Too many devices use the account: change it, or stay.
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
