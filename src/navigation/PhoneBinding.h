#pragma once
// Puts a phone number in the place of a guest.
#include <string_view>

#include "engine/core/Object.h"

namespace sprout::PhoneBinding {

// On a partner's tablet, which has a page of its own for that.
void OpenPartnerPage();
// What the dialog does at its end.
void Answer(const Object& dialog, const Action& bindingSuccess, const Action& actionBack = {});

}  // namespace sprout::PhoneBinding
