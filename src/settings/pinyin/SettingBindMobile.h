#pragma once
// Binds a phone number to the pinyin account alone, and takes over what its back end answers.
#include "accounts/login/PhoneForm.h"

namespace sprout {

enum class BindingTypeSpell { Setting = 0, GuestLogin = 2, MainBind = 4 };

class SettingBindMobile : public PhoneForm {
 public:
  BindingTypeSpell bindingType = BindingTypeSpell::Setting;
  Action BindingCallback;        // once the message of a success is dismissed
  Action CancelBindingCallback;  // whenever the dialog closes

  void onBindingMobile();
  void onClose();
  void Awake() override;

 private:
  GlobalUi& Ui() const override;
  void Bound();
};

}  // namespace sprout
