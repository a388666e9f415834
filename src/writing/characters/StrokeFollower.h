#pragma once
// Leads the pen along a stroke while a finger only roughly follows it: the nodes are passed strictly in their
// order, whatever the finger does beside the way.
#include <vector>

#include "engine/core/Geometry.h"

namespace sprout {

class StrokeFollower {
 public:
  StrokeFollower() = default;
  // A level stroke follows only the finger's way to the right.
  explicit StrokeFollower(std::vector<Vec2> nodes, bool level = false);

  // The finger went from one place to another. Adds where the pen was on the way.
  void Follow(Vec2 from, Vec2 to, std::vector<Vec2>& pen);
  bool IsAtEnd() const { return passed + 1 >= nodes.size(); }
  Vec2 Tip() const { return tip; }
  const std::vector<Vec2>& Nodes() const { return nodes; }

 private:
  Vec2 Place(Vec2 finger) const;

  std::vector<Vec2> nodes;
  size_t passed = 0;
  bool level = false;
  Vec2 tip;
};

}  // namespace sprout
