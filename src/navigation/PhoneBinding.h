#pragma once
// Puts a phone number in the place of a guest.
#include <string_view>

#include "engine/core/Object.h"

namespace sprout::PhoneBinding {

// Whether a learner with that number, or none, is more than a guest: partners' tablets have accounts of their
// own.
bool IsBound(const std::string& mobile);

// On a partner's tablet, which has a page of its own for that.
void OpenPartnerPage();
// The dialog of that template, as the homes show it.
void Open(std::string_view dialogPath, Object* parent, const Action& bindingSuccess,
          const Action& actionBack = {});
// Sets the actions at the dialog's end.
void Answer(const Object& dialog, const Action& bindingSuccess, const Action& actionBack = {});

}  // namespace sprout::PhoneBinding
