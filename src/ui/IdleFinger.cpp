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
  // Near the lower edge of the screen, the pointing finger is turned upside down, because otherwise it would
  // be cut off.
  constexpr float HandHeight = 0.15f;  // the height of the pointing finger as a share of the screen's height
  const Camera& camera = *Camera::Main();
  const bool isLow = camera.WorldToScreen(next->Position()).y < HandHeight * camera.PixelSize().y;
  finger->SetLocalRotation(isLow ? 180 : 0);
}

DESCRIBE(IdleFinger, Field(finger), Field(patience));

}  // namespace sprout
