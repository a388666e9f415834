#pragma once
// Buttons that look for a press themselves, and buttons that rest after one.
#include "engine/core/Event.h"
#include "engine/core/Object.h"
#include "engine/ui/Button.h"

namespace sprout {

// Clicks when a press hits the frontmost flat shape at that point and it is the one of `obj`. What the user
// interface catches is no press.
class TapButton : public Component {
 public:
  Ref<Object> obj;  // its own object, unless it is set
  bool Interactable = true;
  sprout::Event<> Event;
  float delay_Invoke = 0;  // seconds of rest after a click

  void addOnClickEventListener(Action action) { Event.Add(std::move(action)); }
  void ChangeDelayTime(float time) { delay_Invoke = time; }
  void ShowObject(Ref<Object> object) { object->SetActive(true); }
  void HideObject(Ref<Object> object) { object->SetActive(false); }

  void Start() override;
  void Update() override;

 protected:
  virtual int Layer() const = 0;  // where it puts its object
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
  uint32_t RayCastCheckLayer = 1 << 5;  // a bit for each layer

 protected:
  int Layer() const override { return obj_layer; }
  uint32_t Mask() const override { return RayCastCheckLayer; }
};

// Can't be pressed again for a while.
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

// Tells which object was clicked.
class ButtonClickHandler : public Component, public PointerTarget {
 public:
  using ButtonClickEvent = Event<Object*>;
  ButtonClickEvent DidClickEvent;
  void OnPointerClick(const PointerEvent&) override { DidClickEvent.Raise(object); }
};

}  // namespace sprout
