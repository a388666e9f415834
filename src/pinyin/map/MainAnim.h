#pragma once
// The moving decorations on one page of the pinyin map. They only move while that page is shown. Positions
// are in the page's design pixels, from the middle of its left edge.
#include <vector>

#include "engine/core/Object.h"
#include "engine/motion/Animator.h"

namespace sprout {

class MainAnim : public Component {
 public:
  int curCategory = 0;  // the page that is shown now
  void Update() override;

 private:
  DESCRIBED;
  // Moves a picture to and fro between two positions.
  struct Mover {
    float speed;  // in units per second; positive means to the right
    float left = -200, right = 1759;
    bool looksRight = false;  // the figure in the picture looks to the right
    int rest = 0;             // how many frames it rests after each turn
    int pause = 0;
    void Move(Object* picture);
  };
  void StartNextAnimator();
  void MoveRisingFish();

  int animaCategory = 1;                 // the page to which these decorations belong
  std::vector<Ref<Animator>> animators;  // started one after another by their parameter "playing"
  Ref<Object> boat, rabbit, ship1, ship2, fish1, fish2;

  int frames = 0;
  size_t nextAnimator = 0;
  Mover boatWay{.speed = -0.5f}, fishWay{.speed = -0.5f};
  Mover ship1Way{.speed = 0.5f, .looksRight = true}, ship2Way{.speed = 0.5f, .looksRight = true};
  Mover rabbitWay{.speed = -0.4f, .left = 785.54f, .right = 1087.5f, .looksRight = true, .rest = 180};
};

}  // namespace sprout
