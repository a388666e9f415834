#pragma once
// A line renderer: a smooth line through points, with round joints and ends. Width and colour may change
// along it.
#include "engine/draw/Visual.h"

namespace sprout {

class Line : public Visual {
 public:
  Repaints<std::vector<Vec2>> points;
  // True: the points are in world coordinates; false: in the object's own coordinates.
  Repaints<bool> inWorld = true;
  Repaints<float> width = 0.1f;   // the line's width, in the same units as the points
  Repaints<float> endWidth = -1;  // the width at the end of the line; below 0: the same as at the start
  Repaints<Color> endColor;       // a second tint for the end of the line, on top of the line's own colour
  Repaints<bool> closed;

  void AddPoint(Vec2 point);
  void SetPoint(int index, Vec2 point);  // sets the point at an index, and adds missing points before it
  void SetCount(int count);              // shortens the line to so many points; never adds any
  void Draw(Painter& painter) override;

 private:
  std::vector<Vec2>& ChangePoints();
};

// A trail renderer: draws a fading line behind a moving object.
class Trail : public Visual {
 public:
  Repaints<float> width = 0.1f, endWidth = 0;
  Repaints<float> seconds = 1;   // the number of seconds after which a point of the trail disappears
  Repaints<float> step = 0.05f;  // the least distance between two points of the trail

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
