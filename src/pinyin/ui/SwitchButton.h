#pragma once
// An on/off switch in pinyin's settings. Its knob has a label and slides to the left for "on".
#include <functional>
#include <string>

#include "engine/core/Object.h"

namespace sprout {

class SwitchButton : public Component {
 public:
  bool IsOn() const { return isOn; }
  void SetIsOn(bool on);  // sets the switch without animation and without calling ValueChange
  void SetText();
  void OnClickButton();
  void clickButton();
  void Update() override;

  std::string LeftText, RightText;  // the labels for "on" and "off"
  std::string AlertMsg;             // asked before the switch is turned on; may be empty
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
