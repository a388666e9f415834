/*
 * Decides whether a control reacts, and gives it an invisible touch area on Awake if its object
 * has no Visual that could receive touches.
 */
#include "engine/ui/Control.h"

#include "engine/core/Type.h"
#include "engine/sound/AudioSource.h"
#include "engine/ui/CanvasGroup.h"

namespace sprout {

bool Control::Reacts() const { return interactable && IsRunning() && CanvasGroup::Reacts(*object); }
void Control::Awake() {
  if (!object->Get<Visual>()) object->Add<TouchArea>();
}

void PlaySound(const std::string& path) {
  if (!path.empty()) PlayOneShot(Load<Clip>(path));
}

DESCRIBE(TouchArea, Base(Visual));
DESCRIBE(Control, Field(interactable), Method(SetInteractable));

}  // namespace sprout
