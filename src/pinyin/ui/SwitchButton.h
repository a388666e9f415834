#pragma once
// An on/off switch in the pinyin sub-app's settings. Its knob shows "on" or "off", and is on the left when
// the switch is on.
#include <functional>
#include <string>

#include "engine/core/Object.h"

namespace sprout {

class SwitchButton : public Component {
 public:
  bool IsOn() const { return isOn; }
  void SetIsOn(bool on);  // sets the switch at once, without animation and without calling ValueChange
  void SetText();
  void OnClickButton();
  void clickButton();
  void Update() override;

  std::string LeftText, RightText;  // the texts on the knob for "on" and "off"
  // The question that must be confirmed before the switch is turned on; if empty, there is none.
  std::string AlertMsg;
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
