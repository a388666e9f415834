#pragma once
// The base of all forms that ask for a real name and an identity card number; see "ui/IdentityForm".
#include <optional>

#include "accounts/AccountClient.h"
#include "engine/core/Object.h"

namespace sprout {

class TextInput;

struct Identity {
  std::string name, number;
};

// Checks the format of the name and the identity card number, and holds the messages for invalid ones.
// Whether they belong to a real person is checked by the back end.
struct IdentityRules {
  const char *noName, *noNumber;
  bool needsFullNumber = true;  // true: exactly 18 characters; false: any text that is not empty

  bool AcceptsName(std::string_view name) const { return !name.empty(); }
  bool AcceptsNumber(std::string_view number) const;
};

class IdentityForm : public Component {
 protected:
  DESCRIBED;
  virtual void Say(const std::string& message, Action dismissed = {});
  // Shows a message and returns nothing if the input is invalid.
  std::optional<Identity> Read(const IdentityRules& rules);

  // Wraps the callback of a request: the form accepts no taps until the answer arrives, and the callback is
  // skipped if the form was closed.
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
