#include "accounts/gate/ParentalgateUI.h"

namespace sprout {

// The parental gate in the pinyin sub-app. It plays no sounds, and sends no event when it closes.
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
