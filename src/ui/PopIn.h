#pragma once
// Animates its object with a small jump whenever that is activated. It uses real time, because boxes also
// open while the game is paused.
#include "engine/core/Object.h"
#include "engine/motion/Ease.h"

namespace sprout {

class PopIn : public Component {
 public:
  float seconds = 0.25f, from = 0.8f;  // the duration, and the scale at the start
  Ease ease = Ease::OutBack;

  void OnEnable() override;
  void Update() override;
  void OnDisable() override;

 private:
  void Show(float share);
  float passed = -1;  // the elapsed seconds; below 0 when the animation is over
  Vec3 rest;
};

}  // namespace sprout
