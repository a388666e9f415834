#pragma once
// Buttons for objects in the world that have a hit shape, such as pictures, skeletons and cards.
#include "engine/core/Event.h"
#include "engine/draw/Canvas.h"
#include "engine/draw/Visual.h"
#include "engine/ui/Pointer.h"

namespace sprout {

// A button that changes its colour or shrinks a little when it is touched. After a click, it ignores further
// clicks for `touch_interal` seconds.
class TriggerButtonComponent : public Component, public PointerTarget {
 public:
  // The hit shape of the button: `_Collider` is a box with depth, `_Collider2D` a flat shape.
  enum ColliderType { _Collider, _Collider2D };

  Event<> ClickEvent;
  Color normalColor, enterColor{245 / 255.f, 245 / 255.f, 245 / 255.f, 1},
      pressdownColor{200 / 255.f, 200 / 255.f, 200 / 255.f, 1},
      disableColor{200 / 255.f, 200 / 255.f, 200 / 255.f, 128 / 255.f};
  ColliderType RayCasterType = _Collider;
  bool scaleAnim = false, feedback = true, Interactable = true;
  // If true, the button can also be pressed where a canvas from `blockGraphic` covers it.
  bool IgnoreUI = false;
  float touch_interal = 0.2f;
  std::vector<Ref<Canvas>> blockGraphic;
  Vec3 origin_scale;  // the scale of the button's object at the start

  void FixGraphic(bool value);

  void Start() override;
  void OnEnable() override { FixGraphic(true); }
  void OnDisable() override { FixGraphic(false); }
  void Update() override;
  bool TakesTouch(const PointerEvent&) override { return HasShape(); }
  void OnPointerEnter(const PointerEvent&) override;
  void OnPointerExit(const PointerEvent&) override;
  void OnPointerDown(const PointerEvent&) override;
  void OnPointerUp(const PointerEvent&) override;
  void OnPointerClick(const PointerEvent&) override;

 private:
  DESCRIBED;
  friend class TriggerButton;
  struct Tinted {
    Ref<Visual> visual;
    Color own, shown;  // `own` is the part's colour without the tint, `shown` the colour with it
  };
  bool HasShape() const;
  void Tint(Color color);
  void Yield(bool value);
  std::vector<Tinted> tinted;
  bool isDelay = false, isChange = false, isChangeIgnoreUI = false;
  float current_time = 0;
};

// Turns an object into a button, or gives access to its existing button. If the object doesn't exist, `Name`
// is empty and no button is created.
class TriggerButton {
 public:
  using ColliderType = TriggerButtonComponent::ColliderType;
  TriggerButton(const std::string& objectName, ColliderType kind);
  TriggerButton(Object* object, ColliderType kind);

  std::string Name;
  Ref<Object> sceneObject;

  // Sets the only listener for clicks; all earlier ones are removed.
  void AddStaticClickListener(Action sender);
  void AddClickListener(Action sender);
  void RemoveAllClickListener();
  // If `value` is true, the canvases in `blockGraphic` no longer block the button. This works even if
  // `IgnoreUI` is false.
  void FixGraphic(bool value);

  Event<>& _event() { return Component().ClickEvent; }
  Color& normalColor() { return Component().normalColor; }
  Color& enterColor() { return Component().enterColor; }
  Color& pressdownColor() { return Component().pressdownColor; }
  Color& disableColor() { return Component().disableColor; }
  bool& scaleAnim() { return Component().scaleAnim; }
  bool& feedback() { return Component().feedback; }
  bool& Interactable() { return Component().Interactable; }
  float& touch_interal() { return Component().touch_interal; }
  bool IgnoreUI() { return Component().IgnoreUI; }
  void SetIgnoreUI(bool value);

 private:
  TriggerButtonComponent& Component() const;
};

}  // namespace sprout
