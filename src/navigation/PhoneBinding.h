#pragma once
// Binds a phone number to a guest's account.
#include <string_view>

#include "engine/core/Object.h"

namespace sprout::PhoneBinding {

// Whether the learner is more than a guest: `mobile` isn't empty, or the tablet of a partner has logged in
// with its own account.
bool IsBound(const std::string& mobile);

// Partners' tablets have their own page for binding a phone number.
void OpenPartnerPage();
// Opens the dialog for binding a phone number. Each home screen has its own template for it.
void Open(std::string_view dialogPath, Object* parent, const Action& bindingSuccess,
          const Action& actionBack = {});
// Sets the actions for the end of an existing dialog.
void Answer(const Object& dialog, const Action& bindingSuccess, const Action& actionBack = {});

}  // namespace sprout::PhoneBinding
