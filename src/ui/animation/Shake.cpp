/*
 * Shakes objects by random offsets in two ways. ObjectShake works in each frame: `isEnable` starts
 * it, `timeCount` sets the reach of the offset, and later frames bring the object back to
 * `originPosition`. ShakeEffect runs a task that jumps in timed steps instead.
 */
#include "ui/animation/Shake.h"

#include "engine/core/Clock.h"
#include "engine/core/Type.h"

namespace sprout {

float ObjectShake::Part(float degree) const {
  float reach = timeCount * degree;
  return Chance::Float(-reach, reach);
}
void ObjectShake::Update() {
  if (isEnable) {
    // The reach is `timeCount` times the degree, so a degree of 0.1 and a `duration` of 0.2 let it
    // grow to about 0.02.
    timeCount = timeCount < addDegreeTime ? timeCount + Time::Delta() : addDegreeTime;
    object->SetLocalPosition({GetX(), GetY(), GetZ()});
    if (timeCount <= duration) return;
    isEnable = false;
    timeCount = 0;
    OnEnd();
  } else if (timeCount > 0) {
    // If `isEnable` is cleared during a shake, the count first runs down; the object returns only
    // after that.
    timeCount -= Time::Delta();
  } else if (object->LocalPosition() != originPosition) {
    object->SetLocalPosition(originPosition);
  }
}

void ShakeEffect::shake() {
  LogInfo("shake()");
  StartTask(Run(this));
}
Task ShakeEffect::Run(Ref<ShakeEffect> self) {
  Vec3 home = self->object->Position();
  auto part = [](float rate) { return Chance::Float(-rate, rate); };
  // Each offset starts from `home`, so the jumps don't add up.
  for (float t = 0; t < self->shakeTime; t += self->shakeDertaTime) {
    Vec3 rate = self->shakeRate;
    self->object->SetPosition(home + Vec3{part(rate.x), part(rate.y), part(rate.z)});
    co_await Seconds{self->shakeDertaTime};
  }
  self->object->SetPosition(home);
}

DESCRIBE(ObjectShake, Field(isEnable), Field(shakedegree), Field(addDegreeTime), Field(originPosition),
         Field(duration));
DESCRIBE(SettingBtnShake, Base(ObjectShake));
DESCRIBE(ObjectShakeAgreement, Base(ObjectShake));
DESCRIBE(ComponentShake, Base(ObjectShake), Field(action));
DESCRIBE(ShakeEffect, Field(shakeRate), Field(shakeTime), Field(shakeDertaTime), Method(shake));

}  // namespace sprout
