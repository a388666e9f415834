/*
 * Waits until its monster has walked far enough into view, then stops the line, puts a mask over
 * the monster and shows a finger there. Start fixes the position that triggers this, and removes
 * the component at once if the tutorial was completed before. EndPointing takes the mask away
 * again.
 */
#include "english/word_shooting/game/CourseAction.h"

#include "engine/draw/Camera.h"
#include "english/word_shooting/game/MonsterManager.h"
#include "ui/EnterClipManager.h"
#include "writing/painting/CourseFinger.h"

namespace sprout {
namespace ZazariZuvi {

void CourseAction::Start() {
  trigger_point = Ref(Camera::Main())->View().Right() - 1;
  if (!Preferences::Has(IsDone)) IsDone.Set(0);
  if (IsDone.Get() == 1) Destroy(this);
}

void CourseAction::Update() {
  // The flag lets this run once, when the monster is one unit inside the right edge.
  if (isTrigger || object->Position().x >= trigger_point) return;
  isTrigger = true;
  mask = Create("Prefabs/ZazariZuvi/GuideMaskNoUi");
  mask->SetName("GuideMaskNoUi");
  mask->SetPosition(object->Position());
  GlobeManager::_instance->PlayAudio(EnterClipManager::ProxyFace()->clips.at(1));
  if (CourseFinger::ProxyFace) CourseFinger::ProxyFace->ShowFinger(object->Position());
  MonsterManager::_instance->StopAll();
  if (!finger) return;
  finger->object->SetActive(true);
  finger->Play("1", 0);
}

void CourseAction::EndPointing() {
  if (mask) Destroy(mask);
  if (CourseFinger::ProxyFace) CourseFinger::ProxyFace->Dispose();
}

}  // namespace ZazariZuvi

DESCRIBE(ZazariZuvi::CourseAction, Field(finger), Field(isTrigger));

}  // namespace sprout
