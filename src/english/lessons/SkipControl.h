#pragma once
// The button that skips a part of an English lesson. At its first use, a parent chooses when the button is
// available.
#include "engine/core/Object.h"

namespace sprout {

class SkipControl : public Component {
 public:
  void Start() override;

 protected:
  DESCRIBED;
  bool MaySkipNow();         // if not, asks a parent first; the child then has to tap again
  virtual void Refused() {}  // called when the parent forbids skipping; the button is then hidden

  Ref<Object> objButton;

 private:
  void ShowChoice();
  void ShowButton();

  int passTeaching = 0;
  bool isFirstStudy = false;
};

}  // namespace sprout
