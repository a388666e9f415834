#pragma once
// Plays the animations of a skeleton in random order, again and again. Their names are the numbers from "1"
// to `dragonSize`.
#include <vector>

#include "engine/core/Object.h"

namespace sprout {

class BigPlanetControl : public Component {
 public:
  int dragonSize = 0;
  // Returns the numbers from `minValue` to `maxValue` - 1 in random order, except that the greatest number
  // never comes first. So if there are only two numbers, their order is always the same.
  static std::vector<int> GetIndexRandomNum(int minValue, int maxValue);
  void Start() override;

 private:
  void PlayAnim(size_t value);
  std::vector<int> randomList;
};

}  // namespace sprout
