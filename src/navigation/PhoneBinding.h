#pragma once
// Binds a phone number to a guest's account.
#include <string_view>

#include "engine/core/Object.h"

namespace sprout::PhoneBinding {

// True if the learner has an account and is not only a guest. That is so if a phone number is bound to the
// account, or if a tablet has logged in with the account of its manufacturer.
bool IsBound(const std::string& mobile);

// Opens the page for binding a phone number on partner companies' tablets, which have a page of their own for
// this.
void OpenPartnerPage();
// Opens the dialog for binding a phone number. `dialogPath` is the template of the dialog, which differs
// between the home screens.
void Open(std::string_view dialogPath, Object* parent, const Action& bindingSuccess,
          const Action& actionBack = {});
// Sets the actions that run when the user closes a dialog that is already open.
void Answer(const Object& dialog, const Action& bindingSuccess, const Action& actionBack = {});

}  // namespace sprout::PhoneBinding
