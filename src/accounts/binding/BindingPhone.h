#pragma once
// The dialog that binds a phone number to a guest account. The account and its progress stay the same, but
// parents can then log in to it from any device.
#include "accounts/login/PhoneForm.h"

namespace sprout {

// Logs the guest in to every sub-app. This has to happen before a phone number can be bound.
class BindingPhoneReady : public Component {
 public:
  // Calls `then` once all back ends have answered, whether the logins succeeded or not.
  void GetUserState(Action then);
};

// Gives a dialog the same size on all tablets, whatever canvas shows it.
void FitBindingDialog(Object& dialog);

class BindingPhone : public PhoneForm {
 public:
  Action bindingSuccess;
  Action actionBack;  // called when CloseClick closes the dialog, which also happens after a number was bound

  void BingingPhoneClick();
  void CloseClick();
  void OnClickCloseBtn() { Destroy(object); }
  void OnCallCustomerServiceBtn();
  void ShowMessage(std::string msg);  // shows a message on a panel inside the dialog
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
  // The phone number and code in the form at the moment when the button was pressed.
  std::string mobile, captcha;
};

// Asks a guest to write down the account's number before binding a phone number.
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
