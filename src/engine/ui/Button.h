#pragma once
// A button. It sinks while it is pressed, and clicks when the finger is released on it.
#include "engine/core/Event.h"
#include "engine/ui/Control.h"

namespace sprout {

class Text;

class Button : public Control {
 public:
  Event<> click;
  // The picture while the button is pressed; none: the button shrinks a little instead.
  Asset<Picture> pressed;
  Observed<Asset<Picture>> asleep;         // the picture while the button is disabled
  Color asleepInk{0.45f, 0.5f, 0.53f, 1};  // the colour of the button's texts while it is disabled
  float sinks = 6;  // the distance in design pixels by which the pressed button's children move down
  std::string sound = "Audios/Effects/click";

  Button() : asleep(this) {}
  void Click();  // acts as if the button was tapped; does nothing if it is disabled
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
  Asset<Picture> usualPicture;  // the button's picture while it is neither pressed nor disabled
  std::vector<std::pair<Ref<Text>, Color>> usualTextColors;
  Vec3 restScale, downScale;
};

}  // namespace sprout
