#pragma once
// Plays the animations "1" up to "dragonSize" in ever new orders.
#include <vector>

#include "engine/core/Object.h"

namespace sprout {

class BigPlanetControl : public Component {
 public:
  int dragonSize = 0;
  // All numbers from the first up to before the second. The last one is never drawn directly, so that of two
  // numbers the smaller one comes first.
  static std::vector<int> GetIndexRandomNum(int minValue, int maxValue);
  void Start() override;

 private:
  void PlayAnim(size_t value);
  std::vector<int> randomList;
};

}  // namespace sprout
