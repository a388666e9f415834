/*
 * Checks what was typed into an identity form and locks its confirm button during a request.
 */
#include "accounts/identity/IdentityForm.h"

#include "engine/text/Characters.h"
#include "engine/ui/Button.h"
#include "engine/ui/TextInput.h"
#include "ui/Say.h"

namespace sprout {

bool IdentityRules::AcceptsNumber(std::string_view number) const {
  const int characters = CountCharacters(number);
  return needsFullNumber ? characters == 18 : characters > 0;
}

void IdentityForm::Say(const std::string& message, Action dismissed) {
  ShowMsg(message, std::move(dismissed));
}

// The name is checked first, so at most one message appears even if both fields are wrong. Say is
// virtual, so a subclass decides where it is shown.
std::optional<Identity> IdentityForm::Read(const IdentityRules& rules) {
  Identity typed{nameInput->text, numInput->text};
  if (!rules.AcceptsName(typed.name)) Say(rules.noName);
  else if (!rules.AcceptsNumber(typed.number)) Say(rules.noNumber);
  else return typed;
  return {};
}

// WaitThen locks the button before the request and unlocks it when the answer arrives.
void IdentityForm::SetWaiting(bool waits) { confirmBtn->interactable = !waits; }

DESCRIBE(IdentityForm, Field(nameInput), Field(numInput), Field(confirmBtn));

}  // namespace sprout
