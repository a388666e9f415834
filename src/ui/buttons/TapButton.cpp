/*
 * Runs the two kinds of buttons that pause after a click. TapButton moves its object to a layer at
 * the start, then looks in each frame for a press on it and raises `Event`. MButton listens to its
 * own click, switches itself off and lets Update switch it on again after `dealTime`.
 */
#include "ui/buttons/TapButton.h"

#include "engine/physics/HitShapes.h"

namespace sprout {

void TapButton::Start() {
  if (!obj) obj = object;
  obj->SetLayer(Layer());
}
void TapButton::Update() {
  if (Interactable && !touch_delay && Pointer::WentDownOnWorld()) {
    FlatShape* shape = Shapes::At(Pointer::World(), {.layers = Mask()});
    if (shape && shape->object == obj.get()) {
      time = 0;
      // The pause begins before the listeners run.
      touch_delay = true;
      Event.Raise();
    }
  }
  if (!touch_delay) return;
  // With a `delay_Invoke` of 0, the pause ends within the same frame, so a press in the next one
  // counts.
  if (time < delay_Invoke) time += Time::Delta();
  else touch_delay = false;
}

void MButton::Awake() {
  Button::Awake();
  click.Add([this] { OnClick(); });
}
void MButton::OnClick() {
  isClick = true;
  interactable = false;
}
void MButton::Update() {
  if (!isClick) return;
  gapTime += Time::Delta();
  // The time is added up only while `isClick` is set, so each pause starts from 0.
  if (gapTime <= dealTime) return;
  gapTime = 0;
  isClick = false;
  interactable = true;
}

DESCRIBE(TapButton, Field(obj), Field(Interactable), Field(Event), Field(delay_Invoke),
         Method(addOnClickEventListener), Method(ChangeDelayTime), Method(ShowObject), Method(HideObject));
DESCRIBE(ButtonCore, Base(TapButton));
DESCRIBE(RayerButton, Base(TapButton), Field(obj_layer), Field(RayCastCheckLayer));
DESCRIBE(MButton, Base(Button), Field(dealTime));
DESCRIBE(ButtonClickHandler, Field(DidClickEvent));

}  // namespace sprout
