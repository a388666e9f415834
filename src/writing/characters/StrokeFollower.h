#pragma once
// Moves the pen along a stroke while the child's finger follows the stroke only roughly. The pen passes the
// stroke's nodes strictly in order, wherever the finger strays.
#include <array>
#include <string>
#include <vector>

#include "engine/core/Geometry.h"

namespace sprout {

class StrokeFollower {
 public:
  struct Rules {
    bool isLevel = false;  // whether the pen follows only movements to the right, for horizontal strokes
    // Whether the pen follows the finger's x on sections that run to the right. Otherwise it always follows
    // the finger's y.
    bool followsX = true;
    // What must come near a node to pass it: the finger (true) or the pen (false).
    bool fingerPasses = false;
    float reach = 0.2f;  // how near to a node the finger or pen must come to pass it
    float grip = 0;      // how close to the pen the finger must stay to move it; 0: any distance
  };

  StrokeFollower() = default;
  explicit StrokeFollower(std::vector<Vec2> nodes, bool level = false);
  StrokeFollower(std::vector<Vec2> nodes, Rules rules);

  // Moves the pen after the finger has moved from `from` to `to`. Appends the positions that the pen passes
  // to `pen`.
  void Follow(Vec2 from, Vec2 to, std::vector<Vec2>& pen);
  bool IsAtEnd() const { return passed + 1 >= nodes.size(); }
  int Passed() const { return int(passed); }
  std::vector<Vec2> Rest() const { return {nodes.begin() + std::ptrdiff_t(passed), nodes.end()}; }
  // Moves the start of the current section to the pen, so that the rest of the stroke begins there. The
  // stroke's final section isn't changed.
  void CutOffTweenNode();
  Vec2 Tip() const { return tip; }
  const std::vector<Vec2>& Nodes() const { return nodes; }

 private:
  Vec2 Place(Vec2 finger) const;

  std::vector<Vec2> nodes;
  size_t passed = 0;
  Rules rules;
  Vec2 tip;
};

// Whether the finger's movement counts as writing this stroke: it must follow the stroke for a good part of
// its length. For a short stroke, a small movement is enough once the finger is lifted.
bool HasWritten(const std::vector<Vec2>& stroke, Vec2 began, Vec2 finger, bool isLifted);

// The inverse slope of a line, dx / dy; 0 for horizontal and vertical lines.
float ReturnValueA(Vec2 p1, Vec2 p2);
// the slope of a line, dy / dx
inline float ReturnValueK(Vec2 p1, Vec2 p2) { return (p1.y - p2.y) / (p1.x - p2.x); }
inline std::array<float, 2> ReturnMinAndMax(float a, float b) { return {std::min(a, b), std::max(a, b)}; }
float ToFloat(const std::string& value);  // parses a number and cuts it off after three decimals

}  // namespace sprout
