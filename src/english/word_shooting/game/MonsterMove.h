#pragma once
// A monster in the word-shooting game. It carries a word, walks to the hero, strikes, and walks on. It comes
// back until the child defeats it.
#include "engine/draw/SpriteView.h"
#include "english/word_shooting/game/GlobeManager.h"
#include "ui/buttons/TapButton.h"

namespace sprout::ZazariZuvi {

// Returns the x position where a monster comes back after it has left the screen on the left. This position
// is always out of sight. `last` is the x position of the last monster in the line.
float ComebackX(int kills, float spawn, float last, float spacing);

class MonsterMove : public Component {
 public:
  float speed = 1, delay_time = 0.4f;
  bool awake_start_move = false, start_move = false;
  int move_anim = 2;
  Ref<Armature> anim;
  Ref<SpriteView> word;
  Ref<TapButton> button;
  int clipId = 0;  // the number of the word that the monster carries

  void Touched();
  void Send(std::string name) const;  // makes the object `name` the target at which the hero shoots
  void StopMove();
  void ReMove();

  void Start() override;
  void Update() override;

 private:
  void TakePlace();
  // Called when the monster has left the screen on the left. It then walks in again as the last one in the
  // line.
  void IsAlive();
  Task Attack();
  Task Passthrough();

  int id = 0, word_sortLayer = 0;
  float original_y = 0;
  // `wait_start_move` is how long the monster waits before it starts to walk, `time` how long it has already
  // waited; both in seconds
  float wait_start_move = 0, time = 0;
};

}  // namespace sprout::ZazariZuvi
