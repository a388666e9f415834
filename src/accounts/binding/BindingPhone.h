#pragma once
// Binds a phone number to the guest's account, which can then be reached from any device. The account stays
// the same one, with all its progress.
#include "accounts/login/PhoneForm.h"

namespace sprout {

// Before a binding, every back end has to know this device's guest.
class BindingPhoneReady : public Component {
 public:
  void GetUserState(Action then);  // `then` runs after the last answer, whatever they were
};

void FitBindingDialog(Object& dialog);  // as large on a pad, whatever canvas it lies on

class BindingPhone : public PhoneForm {
 public:
  Action bindingSuccess;
  Action actionBack;  // after CloseClick, which also follows a success

  void BingingPhoneClick();
  void CloseClick();
  void OnClickCloseBtn() { Destroy(object); }
  void OnCallCustomerServiceBtn();
  void ShowMessage(std::string msg);  // on the dialog itself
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
  std::string mobile, captcha;  // as they were when the button was pressed
};

// Asks a guest to note the account's number before the binding.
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
