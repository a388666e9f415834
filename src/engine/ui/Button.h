#pragma once
// A button. It sinks while it is pressed, and clicks when the finger is released on it.
#include "engine/core/Event.h"
#include "engine/ui/Control.h"

namespace sprout {

class Text;

class Button : public Control {
 public:
  Event<> click;
  Asset<Picture> pressed;       // the picture while pressed; without one the button shrinks a little
  Told<Asset<Picture>> asleep;  // the picture while the button is disabled
  Color asleepInk{0.45f, 0.5f, 0.53f, 1};  // the colour of its texts while it is disabled
  float sinks = 6;  // design pixels by which the children move down while the button is pressed
  std::string sound = "Audios/Effects/click";

  Button() : asleep(this) {}
  void Click();  // acts like a tap; does nothing if the button is disabled
  void Awake() override;

  void OnPointerDown(const PointerEvent&) override { SetDown(Reacts()); }
  void OnPointerUp(const PointerEvent&) override { SetDown(false); }
  void OnPointerExit(const PointerEvent&) override { SetDown(false); }
  void OnPointerEnter(const PointerEvent&) override;
  void OnPointerClick(const PointerEvent&) override { Click(); }
  void OnDisable() override { SetDown(false); }
  void FieldsChanged() override;

 private:
  void SetDown(bool down);
  struct Shifted {
    Ref<Object> child;
    Vec2 from, to;
  };
  bool isDown = false, hasTexts = false;
  std::vector<Shifted> shifted;
  Asset<Picture> face;                            // the picture to which the button returns
  std::vector<std::pair<Ref<Text>, Color>> inks;  // the texts' colours while the button is enabled
  Vec3 restScale, downScale;
};

}  // namespace sprout
