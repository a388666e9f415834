#include "engine/draw/Line.h"

#include "engine/core/Frame.h"
#include "engine/core/Type.h"

namespace sprout {
namespace {

std::vector<LinePoint>& Points() {
  static std::vector<LinePoint> points;
  points.clear();
  return points;
}

}  // namespace

void Line::AddPoint(Vec2 point) { SetPoint(points->size(), point); }

void Line::SetPoint(int index, Vec2 point) {
  if (index < 0) return;
  auto& changed = ChangePoints();
  if (index >= int(changed.size())) changed.resize(index + 1, point);
  changed[index] = point;
}

void Line::SetCount(int count) {
  if (count < std::ssize(points.get())) ChangePoints().resize(std::max(count, 0));
}

// The list of points, to be changed in place, so that adding a point doesn't copy the whole line.
std::vector<Vec2>& Line::ChangePoints() {
  ScreenChanged();
  return const_cast<std::vector<Vec2>&>(points.get());
}

void Line::Draw(Painter& painter) {
  if (inWorld) painter.matrix = {};
  auto& line = Points();
  float length = 0, gone = 0;
  for (size_t i = 1; i < points->size(); ++i) length += Distance(points.get()[i - 1], points.get()[i]);
  for (size_t i = 0; i < points->size(); ++i) {
    Vec2 point = points.get()[i];
    if (i) gone += Distance(points.get()[i - 1], point);
    float part = length > 0 ? gone / length : 0;
    line.push_back(
        {point, Lerp(width, endWidth < 0 ? width : endWidth, part), Lerp(Color{}, endColor, part)});
  }
  painter.Polyline(line, closed);
}

void Trail::Clear() {
  points.clear();
  ScreenChanged();
}

void Trail::LateUpdate() {
  Vec2 here = object->Position();
  double now = Time::Now();
  size_t before = points.size();
  std::erase_if(points, [&](const Point& point) { return point.time + seconds < now; });
  if (points.empty() || Distance(points.back().at, here) >= step) points.push_back({here, now});
  if (before > 1 || points.size() > 1) ScreenChanged();
}

void Trail::Draw(Painter& painter) {
  if (points.size() < 2) return;
  painter.matrix = {};
  auto& line = Points();
  double now = Time::Now();
  auto add = [&](Vec2 at, float age) {
    line.push_back({at, Lerp(width, endWidth, age), Color{}.WithAlpha(1 - age)});
  };
  for (const Point& point : points) add(point.at, std::clamp(float(now - point.time) / seconds, 0.f, 1.f));
  add(object->Position(), 0);
  painter.Polyline(line);
}

DESCRIBE(Line, Base(Visual), Field(points), Field(inWorld), Field(width), Field(endWidth), Field(endColor),
         Field(closed), Method(AddPoint), Method(SetPoint), Method(SetCount));
DESCRIBE(Trail, Base(Visual), Field(width), Field(endWidth), Field(seconds), Field(step), Method(Clear));

}  // namespace sprout
