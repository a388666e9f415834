#pragma once
// Lets an object pop in with a short scaling animation each time it is activated. The animation runs in real
// time, because message boxes also open while the game is paused.
#include "engine/core/Object.h"
#include "engine/motion/Ease.h"

namespace sprout {

class PopIn : public Component {
 public:
  float seconds = 0.25f, from = 0.8f;  // the duration of the animation, and the object's scale at its start
  Ease ease = Ease::OutBack;

  void OnEnable() override;
  void Update() override;
  void OnDisable() override;

 private:
  void Show(float share);
  float passed = -1;  // the seconds since the start of the animation; negative if no animation is running
  Vec3 rest;
};

}  // namespace sprout
