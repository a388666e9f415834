#pragma once
// Shared by all forms that take a legal name and the number of an identity card; see "ui/IdentityForm".
#include <optional>

#include "accounts/AccountClient.h"
#include "engine/core/Object.h"

namespace sprout {

class TextInput;

struct Identity {
  std::string name, number;
};

// The rules for a form's two lines, and the messages for breaking them. Whether they are true is the back
// end's affair.
struct IdentityRules {
  const char *noName, *noNumber;
  bool needsFullNumber = true;  // 18 characters of any kind; else any that is not empty

  bool AcceptsName(std::string_view name) const { return !name.empty(); }
  bool AcceptsNumber(std::string_view number) const;
};

class IdentityForm : public Component {
 protected:
  DESCRIBED;
  virtual void Say(const std::string& message, Action dismissed = {});
  std::optional<Identity> Read(const IdentityRules& rules);  // none after it has told what is wrong

  // The callback of a request. The form waits meanwhile, so that a second tap sends nothing, and a form that
  // was closed hears nothing.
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
