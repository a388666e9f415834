#include "english/word_shooting/game/BossMove.h"

#include "engine/physics/HitShapes.h"
#include "english/word_shooting/game/EnergyManager.h"
#include "english/word_shooting/game/MonsterManager.h"
#include "english/word_shooting/game/RoleManager.h"

namespace sprout {
namespace ZazariZuvi {

void BossMove::Start() { Shift(object, MonsterManager::postion().x - object->Position().x); }

void BossMove::InitBoss() {
  ReMove();
  anim->order = 2;
  object->Get<HitBox>()->size = Vec2{3, 3};
  button->Interactable = true;
}

void BossMove::Update() {
  if (!start_move) return;
  if (object->Position().x > -0.9f) Shift(object, -speed * 0.02f * FramesPassed());
  else if (std::exchange(button->Interactable, false)) StartTask(Attack());
}

void BossMove::Send(std::string name) const { MonsterManager::_instance->recept_str = std::move(name); }

void BossMove::Touch() {
  if (!RoleManager::_instance->IsFree()) return;
  Send(object->Name());
  GlobeManager::_instance->PlayAudio(ClipManager::Interface->GetClick());
  RoleManager::_instance->Shot([this] { StartTask(TakeHit()); });
  button->Interactable = false;
}

Task BossMove::TakeHit() {
  EnergyManager::ProxyFace->Charge();
  if (GlobeManager::enemies_count <= -MonsterCount - BossHits) co_return;
  StopMove();
  GlobeManager::_instance->PlayAudio(ClipManager::Interface->GetBoom());
  anim->Play("2");
  co_await Seconds{0.3};
  anim->Play("1", 0);
  ReMove();
  button->Interactable = true;
}

Task BossMove::Attack() {
  StopMove();
  MonsterManager::_instance->isBan = true;
  anim->Play("2");
  co_await Seconds{0.8};
  anim->Play("4");
  AttackEffectManager::ProxyFace->SetAnimPosition(object, 2, delay_time);
  co_await Seconds{delay_time};
  GlobeManager::_instance->PlayAudio(ClipManager::Interface->other_clip.at(ClipManager::BossStrike));
  RoleManager::_instance->Injured([] { GlobeManager::_instance->GameOver(); });
}

}  // namespace ZazariZuvi

DESCRIBE(ZazariZuvi::BossMove, Field(start_move), Field(delay_time), Field(speed), Field(button), Field(anim),
         Method(Touch));

}  // namespace sprout
