#pragma once
// Buttons for the world that check for presses themselves, and buttons that are disabled for a while after a
// click.
#include "engine/core/Event.h"
#include "engine/core/Object.h"
#include "engine/ui/Button.h"

namespace sprout {

// Clicks if the frontmost flat hit shape under a press is that of `obj`. Presses on the user interface don't
// count.
class TapButton : public Component {
 public:
  Ref<Object> obj;  // the object to press; by default its own
  bool Interactable = true;
  sprout::Event<> Event;
  float delay_Invoke = 0;  // the seconds after a click during which it ignores presses

  void addOnClickEventListener(Action action) { Event.Add(std::move(action)); }
  void ChangeDelayTime(float time) { delay_Invoke = time; }
  void ShowObject(Ref<Object> object) { object->SetActive(true); }
  void HideObject(Ref<Object> object) { object->SetActive(false); }

  void Start() override;
  void Update() override;

 protected:
  virtual int Layer() const = 0;  // the layer to which `obj` is moved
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
  uint32_t RayCastCheckLayer = 1 << 5;  // a bit mask of the layers that are checked for presses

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

// Raises an event with the clicked object.
class ButtonClickHandler : public Component, public PointerTarget {
 public:
  using ButtonClickEvent = Event<Object*>;
  ButtonClickEvent DidClickEvent;
  void OnPointerClick(const PointerEvent&) override { DidClickEvent.Raise(object); }
};

}  // namespace sprout
