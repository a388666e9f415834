#pragma once
// A smooth line through points, with round joints and ends; its width and colour may change on the way.
#include "engine/draw/Visual.h"

namespace sprout {

class Line : public Visual {
 public:
  Repaints<std::vector<Vec2>> points;
  Repaints<bool> inWorld = true;  // the points are places in the world, else on the object
  Repaints<float> width = 0.1f;   // in the same units as the points
  Repaints<float> endWidth = -1;  // below 0: the same
  Repaints<Color> endColor;       // the colour at the end, multiplied with the line's
  Repaints<bool> closed;

  void AddPoint(Vec2 point);
  void SetPoint(int index, Vec2 point);  // adds what is missing
  void SetCount(int count);              // keeps the first ones; adds none
  void Draw(Painter& painter) override;

 private:
  std::vector<Vec2>& ChangePoints();
};

// A line that its object draws behind itself while it moves, and that fades away.
class Trail : public Visual {
 public:
  Repaints<float> width = 0.1f, endWidth = 0;
  Repaints<float> seconds = 1;   // how long each piece of it lasts
  Repaints<float> step = 0.05f;  // least distance between two points

  void Clear();
  void LateUpdate() override;
  void OnEnable() override { Clear(); }
  void Draw(Painter& painter) override;

 private:
  struct Point {
    Vec2 at;
    double time;
  };
  std::vector<Point> points;
};

}  // namespace sprout
