/*
 * Runs a switch whose state changes at once while its knob follows. A click goes through
 * OnClickButton, which may ask a question first, to clickButton, which flips `isOn` and reports
 * it. Update then slides the knob to RestPlace and changes the text on arrival.
 */
#include "pinyin/ui/SwitchButton.h"

#include "pinyin/ui/GameManagerSpell.h"

namespace sprout {

void SwitchButton::SetIsOn(bool on) {
  isOn = on;
  // A running slide needs no help: Update reads RestPlace in each frame and so turns towards the
  // new state.
  if (runAnima) return;
  PlaceKnob(RestPlace());
  SetText();
}

void SwitchButton::SetText() {
  if (LeftText.empty()) LeftText = "开启";
  if (RightText.empty()) RightText = "关闭";
  imageSelect->Child("Text")->Get<Text>()->text = isOn ? LeftText : RightText;
}

void SwitchButton::PlaceKnob(float x) {
  imageSelect->SetLocalPosition({x, imageSelect->LocalPosition().y, 0});
}

void SwitchButton::OnClickButton() {
  if (AlertMsg.empty() || isOn) return clickButton();
  auto confirm = [self = Ref(this)] {
    if (self) self->clickButton();
  };
  GameManagerSpell::Provide().ShowConfirmBox(AlertMsg, confirm, {}, TextAnchor::MiddleCenter,
                                             AlertLeftButtonText, AlertRightButtonText, AlertTitle);
}

void SwitchButton::clickButton() {
  runAnima = true;
  isOn = !isOn;
  if (ValueChange) ValueChange(isOn);
}

void SwitchButton::Update() {
  if (!runAnima) return;
  const float x = imageSelect->LocalPosition().x, step = speed * Time::Delta();
  // With speed 200 and frames of 0.02 s, a step is 4, so the 64 units take 16 frames. The last
  // step places the knob exactly, so it can't overshoot.
  runAnima = std::abs(RestPlace() - x) > step;
  PlaceKnob(runAnima ? x + std::copysign(step, RestPlace() - x) : RestPlace());
  if (!runAnima) SetText();
}

DESCRIBE(SwitchButton, Field(imageSelect), Field(LeftText), Field(RightText), Field(AlertMsg),
         Field(AlertTitle), Field(AlertLeftButtonText), Field(AlertRightButtonText), Field(ValueChange),
         Field(speed), Method(IsOn), Method(SetIsOn), Method(SetText), Method(OnClickButton),
         Method(clickButton));

}  // namespace sprout
