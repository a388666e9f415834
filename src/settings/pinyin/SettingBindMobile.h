#pragma once
// The dialog that binds a phone number to the pinyin account alone. If the number already belongs to an
// account, the back end returns that account and the learner continues with it.
#include "accounts/login/PhoneForm.h"

namespace sprout {

enum class BindingTypeSpell { Setting = 0, GuestLogin = 2, MainBind = 4 };

class SettingBindMobile : public PhoneForm {
 public:
  BindingTypeSpell bindingType = BindingTypeSpell::Setting;
  Action BindingCallback;  // called when a number was bound and the user has closed the message about it
  Action CancelBindingCallback;  // called whenever the dialog closes, even if a number was bound

  void onBindingMobile();
  void onClose();
  void Awake() override;

 private:
  GlobalUi& Ui() const override;
  void Bound();
};

}  // namespace sprout
