#pragma once
// The hero of the word-shooting game, his fireball, and the effect when a monster strikes him.
#include "engine/core/ScenePart.h"
#include "english/word_shooting/game/GlobeManager.h"

namespace sprout::ZazariZuvi {

class RoleManager : public ScenePart<RoleManager> {
 public:
  Ref<Armature> _animation, boom_anim;  // the hero, and the flash when he shoots
  int shot_animation = 1, last_animation = 1;

  bool IsFree() const;       // false from a tap until the shot has hit
  void Shot(Action result);  // shoots at the current target and calls `result` after the hit
  void Shot_ERR();           // plays the shooting animation without a fireball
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
  bool isActived = false;  // the fireball is flying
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
  // after `time` seconds, plays the effect to the left of the target
  void SetAnimPosition(Object* target, float offset, float time);
  void SetAnimPosition(Object* target, float time) { SetAnimPosition(target, 1, time); }
  void Awake() override { ProxyFace = this; }
};

}  // namespace sprout::ZazariZuvi
