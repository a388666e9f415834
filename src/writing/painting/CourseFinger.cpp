/*
 * Places the animated finger slightly to the left of a position and starts its animations after a
 * short delay.
 */
#include "writing/painting/CourseFinger.h"

#include "engine/core/Type.h"
#include "engine/core/World.h"

namespace sprout {

DESCRIBE(CourseFinger, Global(ProxyFace), Field(anim), Method(ShowFinger), Method(LoopPlay), Method(Dispose));

void CourseFinger::Start() {
  if (anim) anim->object->SetActive(false);
}

void CourseFinger::ShowFinger(Vec3 pos) {
  anim->object->SetActive(true);
  object->SetPosition({pos.x - 0.2f, pos.y, pos.z});
  After(0.02, [this] { LoopPlay(); }, this);
}

void CourseFinger::LoopPlay() {
  // Animation "2" follows when "1" has played once; the count 0 makes it repeat.
  if (anim) After(anim->Play("1", 1).duration, [anim = anim] { anim->Play("2", 0); }, anim);
}

void CourseFinger::Dispose() { Destroy(object); }

}  // namespace sprout
