#pragma once
// The button that skips a part of an English lesson. At its first use a parent chooses when it is offered.
#include "engine/core/Object.h"

namespace sprout {

class SkipControl : public Component {
 public:
  void Start() override;

 protected:
  DESCRIBED;
  bool MaySkipNow();         // else a parent is being asked, and the next tap will do
  virtual void Refused() {}  // by that parent: the button is gone

  Ref<Object> objButton;

 private:
  void ShowChoice();
  void ShowButton();

  int passTeaching = 0;
  bool isFirstStudy = false;
};

}  // namespace sprout
