#pragma once
// The hero of the word-shooting game, his fireball, and the effect that is shown when a monster strikes him.
#include "engine/core/ScenePart.h"
#include "english/word_shooting/game/GlobeManager.h"

namespace sprout::ZazariZuvi {

class RoleManager : public ScenePart<RoleManager> {
 public:
  Ref<Armature> _animation, boom_anim;  // `_animation` is the hero, `boom_anim` the flash when he shoots
  int shot_animation = 1, last_animation = 1;

  bool IsFree() const;  // returns whether the hero can shoot; false from a tap until the fireball has hit
  // Shoots a fireball at the hero's current target, and calls `result` after the hit.
  void Shot(Action result);
  void Shot_ERR();  // plays the hero's shooting animation without a fireball
  void ResetShot() { can_shot = true; }
  void Injured(Action after) { StartTask(Recover(std::move(after))); }
  Task Lose();
  Task win();

  void Start() override { ResetRole(); }
  void Update() override;

 private:
  void ResetRole();
  Task Shoot(Action result, bool launches);
  Task Recover(Action after);

  bool can_shot = false, isDrawing = false;
  TaskHandle shooting;
};

class FireManager : public ScenePart<FireManager> {
 public:
  float speed = 10;
  Ref<Armature> _animation;
  int loop_anim = 1;
  bool isActived = false;  // true while the fireball is flying
  Vec3 original_pos;

  void Actived(Action result);
  void ChaseWho(Object* target) { chase_pos = target->Position(); }
  void ResetFire() { object->SetPosition(original_pos); }

  void Awake() override;
  void Update() override;

 private:
  Vec3 chase_pos;
  Action results;
};

class AttackEffectManager : public Component {
 public:
  static inline Ref<AttackEffectManager> ProxyFace;
  Ref<Armature> anim;
  // after `time` seconds, shows the effect of a strike, `offset` world units to the left of `target`
  void SetAnimPosition(Object* target, float offset, float time);
  void SetAnimPosition(Object* target, float time) { SetAnimPosition(target, 1, time); }
  void Awake() override { ProxyFace = this; }
};

}  // namespace sprout::ZazariZuvi
