#pragma once
// Leads the pen along a stroke while a finger only roughly follows it: the nodes are passed strictly in their
// order, whatever the finger does beside the way.
#include <array>
#include <string>
#include <vector>

#include "engine/core/Geometry.h"

namespace sprout {

class StrokeFollower {
 public:
  struct Rules {
    bool isLevel = false;       // follows only the finger's way to the right
    bool followsX = true;       // pieces that run to the right follow the finger's x instead of its y
    bool fingerPasses = false;  // a node is passed when the finger comes near it, not the pen
    float reach = 0.2f;         // how near
    float grip = 0;             // above 0: the pen moves only while the finger is as near to it as this
  };

  StrokeFollower() = default;
  explicit StrokeFollower(std::vector<Vec2> nodes, bool level = false);
  StrokeFollower(std::vector<Vec2> nodes, Rules rules);

  // The finger went from one place to another. Adds where the pen was on the way.
  void Follow(Vec2 from, Vec2 to, std::vector<Vec2>& pen);
  bool IsAtEnd() const { return passed + 1 >= nodes.size(); }
  int Passed() const { return int(passed); }
  std::vector<Vec2> Rest() const { return {nodes.begin() + std::ptrdiff_t(passed), nodes.end()}; }
  void CutOffTweenNode();  // the present piece begins at the pen, unless it is the last one
  Vec2 Tip() const { return tip; }
  const std::vector<Vec2>& Nodes() const { return nodes; }

 private:
  Vec2 Place(Vec2 finger) const;

  std::vector<Vec2> nodes;
  size_t passed = 0;
  Rules rules;
  Vec2 tip;
};

// Whether a finger that went from one place to another meant this stroke: along it, and for a good part of
// it. Once it is lifted, a dab is enough for a short one.
bool HasWritten(const std::vector<Vec2>& stroke, Vec2 began, Vec2 finger, bool isLifted);

// How far a piece goes to the side for each unit upwards; 0 for level and upright ones.
float ReturnValueA(Vec2 p1, Vec2 p2);
inline float ReturnValueK(Vec2 p1, Vec2 p2) { return (p1.y - p2.y) / (p1.x - p2.x); }  // its slope
inline std::array<float, 2> ReturnMinAndMax(float a, float b) { return {std::min(a, b), std::max(a, b)}; }
float ToFloat(const std::string& value);  // cut after three decimals

}  // namespace sprout
