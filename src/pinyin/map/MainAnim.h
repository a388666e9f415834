#pragma once
// The moving decorations, such as ships and fish, on one page of the pinyin map. They only move while the
// child sees this page. Positions are in the page's design pixels, measured from the middle of its left edge.
#include <vector>

#include "engine/core/Object.h"
#include "engine/motion/Animator.h"

namespace sprout {

class MainAnim : public Component {
 public:
  int curCategory = 0;  // the number of the map's page that the child sees now
  void Update() override;

 private:
  DESCRIBED;
  // Moves a picture back and forth between two positions.
  struct Mover {
    float speed;  // in world units per second; a positive speed moves the picture to the right
    float left = -200, right = 1759;
    bool looksRight = false;  // true if the animal or ship in the picture looks to the right
    int rest = 0;             // for how many frames the picture rests after each turn
    int pause = 0;
    void Move(Object* picture);
  };
  void StartNextAnimator();
  void MoveRisingFish();

  int animaCategory = 1;  // the number of the map's page to which these decorations belong
  // The animations of the page. They are started one after another by setting their parameter "playing".
  std::vector<Ref<Animator>> animators;
  Ref<Object> boat, rabbit, ship1, ship2, fish1, fish2;

  int frames = 0;
  size_t nextAnimator = 0;
  Mover boatWay{.speed = -0.5f}, fishWay{.speed = -0.5f};
  Mover ship1Way{.speed = 0.5f, .looksRight = true}, ship2Way{.speed = 0.5f, .looksRight = true};
  Mover rabbitWay{.speed = -0.4f, .left = 785.54f, .right = 1087.5f, .looksRight = true, .rest = 180};
};

}  // namespace sprout
