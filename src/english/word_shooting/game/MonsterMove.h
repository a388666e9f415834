#pragma once
// A monster with a word: it walks towards the hero, strikes, passes, and comes again until it is tapped.
#include "engine/draw/SpriteView.h"
#include "english/word_shooting/game/GlobeManager.h"
#include "ui/buttons/TapButton.h"

namespace sprout::ZazariZuvi {

// Where a monster that has left on the left comes back, `last` being the place of the line's last one: never
// within sight.
float ComebackX(int kills, float spawn, float last, float spacing);

class MonsterMove : public Component {
 public:
  float speed = 1, delay_time = 0.4f;
  bool awake_start_move = false, start_move = false;
  int move_anim = 2;
  Ref<Armature> anim;
  Ref<SpriteView> word;
  Ref<TapButton> button;
  int clipId = 0;  // its word

  void Touched();
  void Send(std::string name) const;  // makes that object the hero's target
  void StopMove();
  void ReMove();

  void Start() override;
  void Update() override;

 private:
  void TakePlace();
  void IsAlive();  // it has walked off the left edge, and joins the end of the line
  Task Attack();
  Task Passthrough();

  int id = 0, word_sortLayer = 0;
  float original_y = 0;
  float wait_start_move = 0, time = 0;  // seconds that it has to stand, and has stood
};

}  // namespace sprout::ZazariZuvi
