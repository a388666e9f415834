#pragma once
// Lets its object appear with a small jump at every activation, in real time: boxes also open while the game
// stands still.
#include "engine/core/Object.h"
#include "engine/motion/Ease.h"

namespace sprout {

class PopIn : public Component {
 public:
  float seconds = 0.25f, from = 0.8f;  // of its scale
  Ease ease = Ease::OutBack;

  void OnEnable() override;
  void Update() override;
  void OnDisable() override;

 private:
  void Show(float share);
  float passed = -1;  // none: it rests
  Vec3 rest;
};

}  // namespace sprout
