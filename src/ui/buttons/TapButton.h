#pragma once
// Buttons for objects in the world, which check in each frame whether their object is pressed. Also a button
// that ignores presses for a while after a click.
#include "engine/core/Event.h"
#include "engine/core/Object.h"
#include "engine/ui/Button.h"

namespace sprout {

// A button that is clicked when the child presses the object `obj`. The press counts only if no other flat
// hit shape lies in front of `obj`. Presses on the user interface are ignored.
class TapButton : public Component {
 public:
  Ref<Object> obj;  // the object that the child presses; by default the button's own object
  bool Interactable = true;
  sprout::Event<> Event;
  float delay_Invoke = 0;  // the number of seconds after a click during which the button ignores presses

  void addOnClickEventListener(Action action) { Event.Add(std::move(action)); }
  void ChangeDelayTime(float time) { delay_Invoke = time; }
  void ShowObject(Ref<Object> object) { object->SetActive(true); }
  void HideObject(Ref<Object> object) { object->SetActive(false); }

  void Start() override;
  void Update() override;

 protected:
  // The layer to which the pressable object `obj` is moved, so that presses find it.
  virtual int Layer() const = 0;
  virtual uint32_t Mask() const = 0;

 private:
  bool touch_delay = false;
  float time = 0;
};

class ButtonCore : public TapButton {
 protected:
  int Layer() const override { return 5; }
  uint32_t Mask() const override { return 1 << 5; }
};
class RayerButton : public TapButton {
 public:
  int obj_layer = 5;
  uint32_t RayCastCheckLayer = 1 << 5;  // the layers in which the button looks for presses, as a bit mask

 protected:
  int Layer() const override { return obj_layer; }
  uint32_t Mask() const override { return RayCastCheckLayer; }
};

// A button that ignores presses for some seconds after a click.
class MButton : public Button {
 public:
  float dealTime = 4.2f;
  void OnClick();
  void Awake() override;
  void Update() override;

 private:
  bool isClick = false;
  float gapTime = 0;
};

// Raises an event when its object is clicked, and passes the object to the listeners.
class ButtonClickHandler : public Component, public PointerTarget {
 public:
  using ButtonClickEvent = Event<Object*>;
  ButtonClickEvent DidClickEvent;
  void OnPointerClick(const PointerEvent&) override { DidClickEvent.Raise(object); }
};

}  // namespace sprout
