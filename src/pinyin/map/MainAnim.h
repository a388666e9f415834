#pragma once
// The moving things on one page of the pinyin map, while that page is shown. Places are the page's design
// pixels, from the middle of its left edge.
#include <vector>

#include "engine/core/Object.h"
#include "engine/motion/Animator.h"

namespace sprout {

class MainAnim : public Component {
 public:
  int curCategory = 0;  // the page that is shown
  void Update() override;

 private:
  DESCRIBED;
  // Goes to and fro between two places.
  struct Mover {
    float speed;  // units a second, to the right
    float left = -200, right = 1759;
    bool looksRight = false;  // in its picture
    int rest = 0;             // frames, after each turn
    int pause = 0;
    void Move(Object* picture);
  };
  void StartNextAnimator();
  void MoveRisingFish();

  int animaCategory = 1;                 // its own page
  std::vector<Ref<Animator>> animators;  // begin one after the other, by their parameter "playing"
  Ref<Object> boat, rabbit, ship1, ship2, fish1, fish2;

  int frames = 0;
  size_t nextAnimator = 0;
  Mover boatWay{.speed = -0.5f}, fishWay{.speed = -0.5f};
  Mover ship1Way{.speed = 0.5f, .looksRight = true}, ship2Way{.speed = 0.5f, .looksRight = true};
  Mover rabbitWay{.speed = -0.4f, .left = 785.54f, .right = 1087.5f, .looksRight = true, .rest = 180};
};

}  // namespace sprout
