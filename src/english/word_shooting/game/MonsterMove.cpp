/*
 * Moves one monster from the right edge to the left, and handles the tap on it and its strike at
 * the hero. Update walks it on while start_move is set, starts Attack when it comes within reach,
 * and sends it back to the end of the line when it has left the screen. The strike ends in a
 * callback: Attack stores Passthrough in the manager, and LifeManager hands it to the hero.
 */
#include "english/word_shooting/game/MonsterMove.h"

#include "engine/motion/Tween.h"
#include "english/word_shooting/game/CourseAction.h"
#include "english/word_shooting/game/LifeManager.h"
#include "english/word_shooting/game/MonsterManager.h"
#include "english/word_shooting/game/RoleManager.h"

namespace sprout {
namespace ZazariZuvi {

static constexpr float LeftEnd = -9.21f, Reach = -1.2f, StrikeX = -1.34f;
static MonsterManager& Line() { return *MonsterManager::_instance; }

float ComebackX(int kills, float spawn, float last, float spacing) {
  // With a spacing of 3 and the last monster at 8, the next one comes in at 12.3; with the last
  // one at 2, it starts at the spawn point. After 7 kills at most three monsters are left, and the
  // distance is no longer kept.
  return kills >= 7 ? spawn : std::max(spawn, last + spacing + 1.3f);
}

void MonsterMove::Start() {
  After(0.02, [this] { TakePlace(); }, this);
}

void MonsterMove::TakePlace() {
  // The id is the place at the start and isn't changed by Sort, so 0 keeps meaning the first
  // monster.
  id = int(std::ranges::find(Line().monsters, Ref(object)) - Line().monsters.begin());
  const Vec3 place = object->Position();
  original_y = place.y;
  object->SetPosition({MonsterManager::postion().x + 1.3f * Line().spacing * float(id), place.y, place.z});
  start_move = awake_start_move;
  anim->Play(start_move ? std::to_string(move_anim) : "1", 0);
  word_sortLayer = word->order;
}

void MonsterMove::Update() {
  if (!start_move) return;
  if (time < wait_start_move) {
    time += Time::Delta();
    return;
  }
  // At 60 frames per second a speed of 1 moves the monster by 0.02 per frame, or 1.2 units per
  // second.
  if (object->Position().x <= LeftEnd) IsAlive();
  else Shift(object, -speed * 0.02f * FramesPassed());
  // Switching the button off also marks the strike as started. IsAlive switches it on again, so a
  // monster strikes at most once per crossing.
  if (object->Position().x <= Reach && std::exchange(button->Interactable, false)) StartTask(Attack());
}

void MonsterMove::IsAlive() {
  // The position must be worked out before Sort, while the last element is still the monster
  // ahead.
  const float x = ComebackX(-GlobeManager::enemies_count, MonsterManager::postion().x,
                            Line().monsters.back()->Position().x, Line().spacing);
  object->SetPosition({x, original_y, object->Position().z});
  Line().Sort(object);
  wait_start_move = 1;
  time = 0;
  button->Interactable = true;
}

void MonsterMove::Send(std::string name) const { Line().recept_str = std::move(name); }

void MonsterMove::Touched() {
  if (!RoleManager::_instance->IsFree() || Line().isBan) return;
  if (auto* tutorial = FindFirst<CourseAction>()) {
    // Once the tutorial has stopped the line, a tap counts on the first monster alone.
    if (id == 0) tutorial->EndPointing();
    else if (tutorial->isTrigger) return;
  }
  start_move = false;
  // The name has to be set before the shot, because Accept finds the target by it and MoveAll uses
  // it to keep the target still.
  Send(object->Name());
  GlobeManager::_instance->PlayAudio(ClipManager::Interface->GetClick());
  RoleManager::_instance->Shot([clipId = clipId] { Line().SayWord(clipId); });
  anim->Play("1", 0);
  button->Interactable = false;
  time = 0;
}

Task MonsterMove::Attack() {
  StopMove();
  // Taps stay blocked until Passthrough ends.
  Line().isBan = true;
  anim->Play("2", 0);
  MoveTo(object, {StrikeX, -2}, {.time = 1});
  word->order = 3;
  co_await Seconds{0.8};
  anim->Play("3");
  AttackEffectManager::ProxyFace->SetAnimPosition(object, delay_time);
  co_await Seconds{delay_time};
  GlobeManager::_instance->PlayAudio(ClipManager::Interface->GetRandomErr());
  // This must be stored before the heart is taken, because BreakHeart passes it on at once. The
  // monster may be gone when it is called, hence the check.
  Line().current_attack_monster = [self = Ref(this)] {
    if (self && self->IsRunning()) self->StartTask(self->Passthrough());
  };
  LifeManager::ProxyFace->LoseLifeForAnimVersion([] { GlobeManager::_instance->GameOver(); });
}

Task MonsterMove::Passthrough() {
  LogInfo("{}回到: ({}, {})", object->Name(), StrikeX, original_y);
  MoveTo(object, {StrikeX, original_y}, {.time = 1});
  co_await Seconds{1};
  // This also restarts the monster itself, which Attack had stopped.
  Line().MoveAll();
  Line().isBan = false;
  word->order = word_sortLayer;
}

void MonsterMove::StopMove() {
  LogInfo("停止移动: {}", object->Name());
  start_move = false;
  anim->Play("1", 0);
}

void MonsterMove::ReMove() {
  // A monster that is already walking keeps its animation instead of starting it again.
  if (!std::exchange(start_move, true)) anim->Play("2", 0);
}

}  // namespace ZazariZuvi

DESCRIBE(ZazariZuvi::MonsterMove, Field(speed), Field(delay_time), Field(awake_start_move), Field(start_move),
         Field(move_anim), Field(anim), Field(word), Field(button), Field(clipId), Method(Touched));

}  // namespace sprout
