/*
 * Keeps a toggle's mark and picture in step with its state, and keeps a group to one active
 * toggle. The group stores no list; it searches for its active members whenever one is switched
 * on.
 */
#include "engine/ui/Toggle.h"

#include "engine/core/Type.h"
#include "engine/core/World.h"
#include "engine/ui/Image.h"

namespace sprout {

void Toggle::FieldsChanged() {
  if (!object) return;
  if (mark) mark->SetActive(on);
  auto* image = object->Get<Image>();
  if (const auto& shown = on ? onPicture : offPicture; image && shown.get()) image->picture = shown;
  if (!on || !group) return;
  for (Toggle* other : group->Active())
    if (other != this) other->Set(false);
}

void Toggle::Set(bool to) {
  if (on == to) return;
  on = to;
  changed.Raise(to);
}

void Toggle::OnPointerClick(const PointerEvent&) {
  // In a group that may not be empty, clicking the active toggle does nothing, not even play the
  // sound.
  if (!Reacts() || (on && group && !group->mayBeEmpty)) return;
  PlaySound(sound);
  Set(!on);
}

std::vector<Toggle*> ToggleGroup::Active() const {
  std::vector<Toggle*> active;
  for (Toggle* toggle : FindAll<Toggle>(true))
    if (toggle->on && toggle->group == this) active.push_back(toggle);
  return active;
}

DESCRIBE(Toggle, Base(Control), Field(on), Field(changed), Field(mark), Field(onPicture), Field(offPicture),
         Field(group), Field(sound), Method(Set), Method(SetSilently));
DESCRIBE(ToggleGroup, Field(mayBeEmpty));

}  // namespace sprout
