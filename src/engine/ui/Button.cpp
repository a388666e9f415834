/*
 * Shows the pressed and disabled states of a button and raises its click. SetDown and
 * FieldsChanged each remember the usual look before they change it, and restore it only where the
 * value they set is still in place. Pressing and clicking both depend on Reacts, while a release
 * is always accepted.
 */
#include "engine/ui/Button.h"

#include "engine/core/Type.h"
#include "engine/text/Text.h"
#include "engine/ui/Image.h"

namespace sprout {

void Button::Click() {
  if (!Reacts()) return;
  // The action may pause all sounds that are playing, or destroy the button.
  const std::string clickSound = sound;
  click.Raise();
  PlaySound(clickSound);
}

void Button::OnPointerEnter(const PointerEvent&) {
  // A finger that slid off the button and returns while still held presses it again.
  if (Pointer::IsDown() && Pointer::Selected() == object) SetDown(Reacts());
}

void Button::Awake() {
  Control::Awake();
  hasTexts = true;
  FieldsChanged();
}

void Button::FieldsChanged() {
  auto* image = object ? object->Get<Image>() : nullptr;
  // Without an image and a picture for the disabled state, the texts keep their colours too.
  if (!image || !asleep.get()) return;
  bool sleeps = image->Shows(asleep);
  if (!interactable && !sleeps) {
    usualPicture = image->picture;
    image->picture = asleep;
  }
  if (interactable && sleeps) image->picture = usualPicture;
  // The empty list shows that no colours are saved yet; saving again would take the disabled ink
  // for the usual colour.
  if (!interactable && hasTexts && usualTextColors.empty())
    for (Text* text : object->GetAllBelow<Text>(true)) {
      usualTextColors.emplace_back(text, text->color);
      text->color = asleepInk;
    }
  if (interactable)
    for (auto& [text, color] : std::exchange(usualTextColors, {}))
      if (text && text->color == asleepInk) text->color = color;
}

void Button::SetDown(bool down) {
  // Without this, a second press would save the sunken positions or the reduced scale as the usual
  // ones.
  if (isDown == down) return;
  isDown = down;
  auto* image = object->Get<Image>();
  // On release, the button undoes only its own changes, because other code may have changed its picture, size
  // or children in the meantime.
  if (down && pressed && image) {
    usualPicture = image->picture;
    image->picture = pressed;
    for (Object* child : object->Children())
      if (child->HasRect()) {
        Vec2 from = child->AnchoredPosition(), to = from - Vec2{0, sinks};
        child->SetAnchoredPosition(to);
        shifted.push_back({child, from, to});
      }
  } else if (down) {
    restScale = object->LocalScale();
    downScale = restScale * 0.94f;
    object->SetLocalScale(downScale);
  } else {
    if (image && usualPicture && image->Shows(pressed)) image->picture = usualPicture;
    for (auto& [child, from, to] : shifted)
      if (child && child->AnchoredPosition() == to) child->SetAnchoredPosition(from);
    if (object->LocalScale() == downScale) object->SetLocalScale(restScale);
    shifted.clear();
    downScale = {};
  }
}

DESCRIBE(Button, Base(Control), Field(click), Field(pressed), Field(asleep), Field(asleepInk), Field(sinks),
         Field(sound), Method(Click));

}  // namespace sprout
