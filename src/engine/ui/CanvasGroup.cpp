/*
 * Writes a group's opacity, limited to 0 to 1, into its object, and finds out whether an enabled
 * group forbids reactions or touches.
 */
#include "engine/ui/CanvasGroup.h"

#include "engine/core/Type.h"

namespace sprout {
namespace {

// Starts at the object itself, so its own group counts too. One refusing group is enough, whatever
// the groups above it allow.
bool AllAbove(const Object& object, bool CanvasGroup::* allows) {
  for (const Object* at = &object; at; at = at->Parent())
    if (auto* group = at->Get<CanvasGroup>(); group && group->IsEnabled() && !(group->*allows)) return false;
  return true;
}

}  // namespace

void CanvasGroup::FieldsChanged() {
  if (object && IsEnabled()) object->groupAlpha = std::clamp(alpha.get(), 0.f, 1.f);
}
void CanvasGroup::OnDisable() {
  if (!IsEnabled()) object->groupAlpha = 1;
}

bool CanvasGroup::Reacts(const Object& object) { return AllAbove(object, &CanvasGroup::interactable); }
bool CanvasGroup::TakesTouches(const Object& object) {
  return AllAbove(object, &CanvasGroup::catchesTouches);
}

DESCRIBE(CanvasGroup, Field(alpha), Field(interactable), Field(catchesTouches), Method(SetAlpha),
         Method(SetInteractable));

}  // namespace sprout
