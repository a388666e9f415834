#include "english/word_shooting/game/RoleManager.h"

#include "engine/ui/Pointer.h"
#include "english/word_shooting/game/BossMove.h"
#include "english/word_shooting/game/MonsterManager.h"

namespace sprout {
namespace ZazariZuvi {

static constexpr Vec3 OutOfSight{-10, 0, 0};

bool RoleManager::IsFree() const { return !isDrawing && !FireManager::_instance->isActived; }

void RoleManager::ResetRole() {
  _animation->Play("1", 0);
  boom_anim->object->SetPosition(OutOfSight);
  can_shot = true;
}

// When the boss is there, the space key also shoots. It does the same as a tap on the boss, so that the
// boss's energy bar changes, too.
void RoleManager::Update() {
  if (!Keys::WentDown(Key::Space) || !can_shot || !MonsterManager::_instance->isBossLevel) return;
  auto* boss = MonsterManager::_instance->boss->Get<BossMove>();
  if (boss->button->Interactable) boss->Touch();
}

void RoleManager::Shot(Action result) {
  shooting.Stop();
  shooting = StartTask(Shoot(std::move(result), true));
}

void RoleManager::Shot_ERR() {
  if (IsFree()) shooting = StartTask(Shoot({}, false));
}

Task RoleManager::Shoot(Action result, bool launches) {
  can_shot = false;
  isDrawing = true;
  co_await Played(_animation, "2");
  isDrawing = false;
  boom_anim->object->SetPosition(FireManager::_instance->original_pos);
  boom_anim->Play("1");
  if (launches) {
    GlobeManager::_instance->PlayAudio(ClipManager::Interface->GetShot());
    FireManager::_instance->Actived(std::move(result));
  }
  co_await Played(_animation, std::to_string(shot_animation));
  co_await Played(_animation, std::to_string(last_animation));
  ResetRole();
}

Task RoleManager::Recover(Action after) {
  co_await Played(_animation, "5");
  _animation->Play("1", 0);
  if (after) after();
}

Task RoleManager::Lose() {
  LogInfo("Lose");
  co_await Played(_animation, "6");
}

Task RoleManager::win() {
  LogInfo("win");
  co_await Played(_animation, "7");
}

void FireManager::Awake() {
  ScenePart::Awake();
  original_pos = object->Position();
  object->SetPosition(OutOfSight);
}

void FireManager::Actived(Action result) {
  Object* target = MonsterManager::_instance->Accept();
  if (!target) return;
  ResetFire();
  isActived = true;
  _animation->Play(std::to_string(loop_anim), 0);
  ChaseWho(target);
  results = std::move(result);
}

void FireManager::Update() {
  if (!isActived) return;
  const Vec2 here = object->Position(), way = Vec2(chase_pos) - Vec2{0.4f, 0} - here;
  const float step = speed / 100 * FramesPassed();
  if (way.Length() > step) return object->SetPosition(here + way * (step / way.Length()));
  isActived = false;
  MonsterManager::_instance->Dead();
  object->SetPosition(OutOfSight);
  _animation->Stop();
  if (const Action result = std::exchange(results, {})) result();
}

void AttackEffectManager::SetAnimPosition(Object* target, float offset, float time) {
  object->SetPosition({target->Position().x - offset, target->Position().y, object->Position().z});
  After(time, [this] { anim->Play("1"); }, this);
}

}  // namespace ZazariZuvi

DESCRIBE(ZazariZuvi::RoleManager, Field(_animation), Field(boom_anim), Field(shot_animation),
         Field(last_animation), Method(IsFree), Method(Shot_ERR), Method(ResetShot));
DESCRIBE(ZazariZuvi::FireManager, Field(speed), Field(_animation), Field(loop_anim), Field(isActived));
DESCRIBE(ZazariZuvi::AttackEffectManager, Field(anim));

}  // namespace sprout
