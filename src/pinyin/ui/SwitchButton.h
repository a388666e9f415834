#pragma once
// The switch of pinyin's settings: a knob with a label, which slides to the left for "on".
#include <functional>
#include <string>

#include "engine/core/Object.h"

namespace sprout {

class SwitchButton : public Component {
 public:
  bool IsOn() const { return isOn; }
  void SetIsOn(bool on);  // at once, and tells nobody
  void SetText();
  void OnClickButton();
  void clickButton();
  void Update() override;

  std::string LeftText, RightText;  // on and off
  std::string AlertMsg;             // asked before it is switched on
  std::string AlertTitle, AlertLeftButtonText, AlertRightButtonText;
  std::function<void(bool)> ValueChange;

 private:
  DESCRIBED;
  float RestPlace() const { return isOn ? -32 : 32; }
  void PlaceKnob(float x);

  Ref<Object> imageSelect;
  bool isOn = true, runAnima = false;
  float speed = 200;
};

}  // namespace sprout
