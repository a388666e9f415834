#pragma once
// A monster in the word-shooting game. It carries a word, walks to the hero, strikes, and walks past. It
// comes back until the child taps it.
#include "engine/draw/SpriteView.h"
#include "english/word_shooting/game/GlobeManager.h"
#include "ui/buttons/TapButton.h"

namespace sprout::ZazariZuvi {

// The x where a monster returns after it has left the screen on the left, always out of sight. `last` is
// the position of the last monster in the line.
float ComebackX(int kills, float spawn, float last, float spacing);

class MonsterMove : public Component {
 public:
  float speed = 1, delay_time = 0.4f;
  bool awake_start_move = false, start_move = false;
  int move_anim = 2;
  Ref<Armature> anim;
  Ref<SpriteView> word;
  Ref<TapButton> button;
  int clipId = 0;  // the number of the monster's word

  void Touched();
  void Send(std::string name) const;  // selects the object with that name as the hero's target
  void StopMove();
  void ReMove();

  void Start() override;
  void Update() override;

 private:
  void TakePlace();
  void IsAlive();  // called when the monster has left the screen on the left; moves it to the end of the line
  Task Attack();
  Task Passthrough();

  int id = 0, word_sortLayer = 0;
  float original_y = 0;
  // in seconds: how long the monster must wait, and how long it has waited
  float wait_start_move = 0, time = 0;
};

}  // namespace sprout::ZazariZuvi
