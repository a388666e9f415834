#pragma once
// A button. It sinks while it is pressed, and clicks when the finger is released on it.
#include "engine/core/Event.h"
#include "engine/ui/Control.h"

namespace sprout {

class Text;

class Button : public Control {
 public:
  Event<> click;
  Asset<Picture> pressed;                  // shown meanwhile; without one the button gets a little smaller
  Told<Asset<Picture>> asleep;             // shown while it is not interactable
  Color asleepInk{0.45f, 0.5f, 0.53f, 1};  // of the texts on it meanwhile
  float sinks = 6;                         // how far its children follow the face of the pressed picture
  std::string sound = "Audios/Effects/click";

  Button() : asleep(this) {}
  void Click();  // as if it were tapped; does nothing when it does not react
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
  Asset<Picture> face;                            // what the present picture stands for
  std::vector<std::pair<Ref<Text>, Color>> inks;  // of its texts while it is awake
  Vec3 restScale, downScale;
};

}  // namespace sprout
