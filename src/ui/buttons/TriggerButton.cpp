/*
 * Makes an object with a hit shape work as a button with tints, a press effect and a pause between
 * clicks. Pointer events change the look and raise `ClickEvent`, while Update ends the pause and
 * applies changes of `Interactable` and `IgnoreUI` that other code has made to the fields.
 * TriggerButton is a handle for code: it finds the object, adds the component if needed and passes
 * calls on to it.
 */
#include "ui/buttons/TriggerButton.h"

#include "engine/core/Log.h"
#include "engine/core/World.h"
#include "engine/physics/HitShapes.h"

namespace sprout {

bool TriggerButtonComponent::HasShape() const {
  return RayCasterType == _Collider2D ? object->Get<FlatShape>() != nullptr
                                      : object->Get<DeepBox>() != nullptr;
}

void TriggerButtonComponent::Start() {
  // A missing shape is only logged; the rest of the setup still takes place.
  if (!HasShape())
    LogWarning("{}", RayCasterType == _Collider2D ? "未添加Collider2D，button不会响应"
                                                  : "未添加Collider，button不会响应");
  // Presses shrink the object from this scale and return to it, so a scale that is set later is
  // lost at the next release with `scaleAnim`.
  origin_scale = object->LocalScale();
  if (!Interactable) Tint(disableColor);
  if (IgnoreUI) Yield(true);
  // Remembers the applied state, so that Update calls Yield only after a change.
  isChangeIgnoreUI = IgnoreUI;
}

void TriggerButtonComponent::Yield(bool value) {
  for (auto& canvas : blockGraphic)
    if (canvas) canvas->yieldsToShapes = value;
}
void TriggerButtonComponent::FixGraphic(bool value) {
  if (IgnoreUI) Yield(value);
}

// Tints all visible parts of the button. If other code has changed the colour of a part in the meantime, the
// new colour is kept and tinted.
void TriggerButtonComponent::Tint(Color color) {
  std::vector<Tinted> now;
  for (Visual* visual : object->GetAllBelow<Visual>(true)) {
    auto known = std::find_if(tinted.begin(), tinted.end(), [&](auto& each) {
      // A part counts as known only while it still shows the colour that the last tint gave it. If
      // its own value is 0.8 and a tint of 0.5 made it 0.4, a tint of 1 brings back 0.8. If other
      // code has set 0.6 since, 0.6 becomes its own value.
      return each.visual.get() == visual && each.shown == visual->color;
    });
    Color own = known == tinted.end() ? visual->color.get() : known->own;
    visual->color = own * color;
    now.push_back({visual, own, visual->color});
  }
  // The new list holds just the parts found now, so removed ones are forgotten.
  tinted = std::move(now);
}

void TriggerButtonComponent::OnPointerEnter(const PointerEvent&) {
  if (Interactable) Tint(enterColor);
}
void TriggerButtonComponent::OnPointerExit(const PointerEvent&) {
  if (Interactable) Tint(normalColor);
}
void TriggerButtonComponent::OnPointerDown(const PointerEvent&) {
  if (!Interactable) return;
  // The scale effect takes precedence: with `scaleAnim` set, `feedback` has no influence. A scale
  // of 1 shrinks to 0.98 in x and y.
  if (scaleAnim) object->SetLocalScale(origin_scale - Vec3{0.02f, 0.02f, 0});
  else if (feedback) Tint(pressdownColor);
}
void TriggerButtonComponent::OnPointerUp(const PointerEvent&) {
  if (!Interactable) return;
  if (scaleAnim) object->SetLocalScale(origin_scale);
  else if (feedback) Tint(enterColor);
}
void TriggerButtonComponent::OnPointerClick(const PointerEvent&) {
  if (!Interactable || isDelay) return;
  // Set before the event is raised, so a further click is ignored even while the listeners run.
  isDelay = true;
  ClickEvent.Raise();
}

void TriggerButtonComponent::Update() {
  // The pause ends in the first frame that finds `touch_interal` reached, and the count returns to
  // 0 for the next click.
  if (isDelay && current_time < touch_interal) current_time += Time::Delta();
  else if (isDelay) {
    isDelay = false;
    current_time = 0;
  }
  if (Interactable != isChange) {
    isChange = Interactable;
    Tint(Interactable ? normalColor : disableColor);
    // A disabled button also stops its canvases from yielding, provided that `IgnoreUI` is set.
    FixGraphic(Interactable);
  }
  // Stores the new state and applies it in one step.
  if (IgnoreUI != isChangeIgnoreUI) Yield(isChangeIgnoreUI = IgnoreUI);
}

TriggerButton::TriggerButton(const std::string& objectName, ColliderType kind)
    : TriggerButton(FindObject(objectName), kind) {}
TriggerButton::TriggerButton(Object* object, ColliderType kind) : sceneObject(object) {
  if (!object) {
    LogInfo("not have this gameobject");
    return;
  }
  // `Name` is filled only if there is an object. The listener methods do nothing while it is
  // empty.
  Name = object->Name();
  // An existing component keeps its own collider type; `kind` applies only to a new one.
  if (!object->Get<TriggerButtonComponent>()) object->Add<TriggerButtonComponent>()->RayCasterType = kind;
}
TriggerButtonComponent& TriggerButton::Component() const {
  return *Ref(sceneObject->Get<TriggerButtonComponent>());
}
void TriggerButton::AddStaticClickListener(Action sender) {
  if (!Name.empty()) _event().Set(std::move(sender));
}
void TriggerButton::AddClickListener(Action sender) {
  if (!Name.empty()) _event().Add(std::move(sender));
}
void TriggerButton::RemoveAllClickListener() {
  if (!Name.empty()) _event().Clear();
}
// Unlike the component's FixGraphic, this doesn't look at `IgnoreUI` first.
void TriggerButton::FixGraphic(bool value) { Component().Yield(value); }
void TriggerButton::SetIgnoreUI(bool value) {
  Component().IgnoreUI = value;
  // Takes effect at once instead of at the component's next Update.
  FixGraphic(value);
}

DESCRIBE_ENUM(TriggerButtonComponent::ColliderType, _Collider, _Collider2D);
DESCRIBE(TriggerButtonComponent, Field(ClickEvent), Field(normalColor), Field(enterColor),
         Field(pressdownColor), Field(disableColor), Field(RayCasterType), Field(scaleAnim), Field(feedback),
         Field(Interactable), Field(IgnoreUI), Field(touch_interal), Field(blockGraphic), Method(FixGraphic),
         Method(Yield));

}  // namespace sprout
