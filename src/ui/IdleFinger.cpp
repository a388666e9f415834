#include "ui/IdleFinger.h"

#include "engine/core/Clock.h"
#include "engine/core/Type.h"
#include "engine/draw/Camera.h"
#include "engine/ui/Pointer.h"

namespace sprout {

void IdleFinger::Update() {
  Object* next = findNext && !Pointer::IsDown() ? findNext() : nullptr;
  idle = next ? idle + Time::Delta() : 0;
  finger->SetActive(idle >= patience);
  if (idle < patience) return;
  finger->SetPosition(next->Position());
  // A hand below a thing at the lower edge would be cut off, so it comes from above.
  constexpr float HandHeight = 0.15f;  // of the screen
  const Camera& camera = *Camera::Main();
  const bool isLow = camera.WorldToScreen(next->Position()).y < HandHeight * camera.PixelSize().y;
  finger->SetLocalRotation(isLow ? 180 : 0);
}

DESCRIBE(IdleFinger, Field(finger), Field(patience));

}  // namespace sprout
