#pragma once
// The base of all forms that ask for a real name and an identity card number. Their templates are built on
// "ui/IdentityForm".
#include <optional>

#include "accounts/AccountClient.h"
#include "engine/core/Object.h"

namespace sprout {

class TextInput;

struct Identity {
  std::string name, number;
};

// Checks whether a name and an identity card number have the right format, and holds the messages for wrong
// input. Only the back end can check whether they belong to a real person.
struct IdentityRules {
  const char *noName, *noNumber;
  // Whether an identity card number must have exactly 18 characters. Otherwise, any text that isn't empty is
  // accepted.
  bool needsFullNumber = true;

  bool AcceptsName(std::string_view name) const { return !name.empty(); }
  bool AcceptsNumber(std::string_view number) const;
};

class IdentityForm : public Component {
 protected:
  DESCRIBED;
  virtual void Say(const std::string& message, Action dismissed = {});
  // Returns what the user has typed. If it is invalid, shows a message and returns nothing.
  std::optional<Identity> Read(const IdentityRules& rules);

  // Returns a callback for a request. The form accepts no taps until the answer arrives. If the form is
  // closed by then, `then` isn't called.
  template <class Then>
  auto WaitThen(Then then) {
    SetWaiting(true);
    return [self = Ref(this), then = std::move(then)](const auto& answer) {
      if (!self) return;
      self->SetWaiting(false);
      then(answer);
    };
  }

  Ref<TextInput> nameInput, numInput;

 private:
  void SetWaiting(bool waits);
  Ref<class Button> confirmBtn;
};

}  // namespace sprout
