#pragma once
// The boss in the word-shooting game. It walks slowly and stops for a moment after each hit. If it reaches
// the hero, the game is lost.
#include "english/word_shooting/game/GlobeManager.h"
#include "ui/buttons/TapButton.h"

namespace sprout::ZazariZuvi {

class BossMove : public Component {
 public:
  bool start_move = false;
  float delay_time = 0.4f, speed = 0.3f;
  Ref<TapButton> button;
  Ref<Armature> anim;

  void InitBoss();
  void Touch();
  void Send(std::string name) const;  // makes the object `name` the target at which the hero shoots
  void StopMove() { start_move = false; }
  void ReMove() { start_move = true; }

  void Start() override;
  void Update() override;

 private:
  Task TakeHit();
  Task Attack();
};

}  // namespace sprout::ZazariZuvi
