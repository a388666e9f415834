#pragma once
// The dialog that binds a phone number to a guest account. The account and its progress stay the same, but
// parents can then log in to it from any device.
#include "accounts/login/PhoneForm.h"

namespace sprout {

// Logs the guest in at every back end, which is necessary before a phone number can be bound.
class BindingPhoneReady : public Component {
 public:
  void GetUserState(Action then);  // calls `then` once all back ends have answered, successfully or not
};

void FitBindingDialog(Object& dialog);  // gives the dialog the same size on a pad, whatever canvas it is on

class BindingPhone : public PhoneForm {
 public:
  Action bindingSuccess;
  Action actionBack;  // called after CloseClick, and so after a success, too

  void BingingPhoneClick();
  void CloseClick();
  void OnClickCloseBtn() { Destroy(object); }
  void OnCallCustomerServiceBtn();
  void ShowMessage(std::string msg);  // shows a message inside the dialog
  void CloseMessage() { panelMessage->SetActive(false); }

  void Awake() override;
  void Start() override;

 private:
  DESCRIBED;
  void StartBingingPhone();
  void Refused(const ApiBoolValueInfo& answer);
  static void BindingSuccessInvoke(Ref<BindingPhone> dialog);

  Ref<Object> panelMessage;
  Ref<Text> textMessage, textId;
  std::string mobile, captcha;  // what the form held when the button was pressed
};

// Asks a guest to write down the account's number before a phone is bound.
class BindngPhoneHint : public Component {
 public:
  Action actionGoBind;
  void GoBinding();
  void Close() { Destroy(object); }
  void Awake() override;

 private:
  DESCRIBED;
  Ref<Text> textContent;
};

}  // namespace sprout
