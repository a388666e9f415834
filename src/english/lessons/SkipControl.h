#pragma once
// The button that skips a part of an English lesson. When it is tapped for the first time, a parent must
// choose when skipping is allowed.
#include "engine/core/Object.h"

namespace sprout {

class SkipControl : public Component {
 public:
  void Start() override;

 protected:
  DESCRIBED;
  // Returns whether the child may skip now. If the parents haven't decided yet, asks them and returns false;
  // the child must then tap again.
  bool MaySkipNow();
  virtual void Refused() {}  // called when a parent forbids skipping; the button is then hidden

  Ref<Object> objButton;

 private:
  void ShowChoice();
  void ShowButton();

  int passTeaching = 0;
  bool isFirstStudy = false;
};

}  // namespace sprout
