#pragma once
// The dialog that binds a phone number to the pinyin account only, and takes over the account that the back
// end returns.
#include "accounts/login/PhoneForm.h"

namespace sprout {

enum class BindingTypeSpell { Setting = 0, GuestLogin = 2, MainBind = 4 };

class SettingBindMobile : public PhoneForm {
 public:
  BindingTypeSpell bindingType = BindingTypeSpell::Setting;
  Action BindingCallback;        // called after the message about a success is closed
  Action CancelBindingCallback;  // called whenever the dialog closes, even after a success

  void onBindingMobile();
  void onClose();
  void Awake() override;

 private:
  GlobalUi& Ui() const override;
  void Bound();
};

}  // namespace sprout
