#pragma once
// Plays the animations "1" to "dragonSize" in random order, again and again.
#include <vector>

#include "engine/core/Object.h"

namespace sprout {

class BigPlanetControl : public Component {
 public:
  int dragonSize = 0;
  // The numbers from `minValue` up to, but not including, `maxValue` in random order. The last number is
  // never drawn first, so two numbers always come in ascending order.
  static std::vector<int> GetIndexRandomNum(int minValue, int maxValue);
  void Start() override;

 private:
  void PlayAnim(size_t value);
  std::vector<int> randomList;
};

}  // namespace sprout
