#include "accounts/gate/ParentalgateUI.h"

namespace sprout {

// The gate of GameManagerSpell. It is silent, and nobody hears of its end.
class ParentalgateUISpell : public ParentalgateUI {
 public:
  void ShowParentalgate(Action correct, Action cancel, std::string, std::string) override {
    Open(std::move(correct), std::move(cancel));
  }

 protected:
  GateKind Kind() const override { return GateKind::Spell; }
  void TellClosed() const override {}
};

DESCRIBE(ParentalgateUISpell, Base(ParentalgateUI));

}  // namespace sprout
