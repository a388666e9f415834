#pragma once
// The draw batcher. Visible components add triangles in their own coordinates. The painter transforms, tints
// and clips them, and combines them into as few calls to the graphics card as possible.
#include <cstdint>
#include <memory>
#include <span>
#include <vector>

#include "engine/core/Geometry.h"
#include "engine/draw/Picture.h"

namespace sprout {

enum class Blend : uint8_t { Normal, Add, Multiply };

struct Vertex {
  Vec2 at;
  Vec2 uv;  // the texture coordinates: (0, 0) is the picture's lower left corner, (1, 1) its upper right one
  Color color;
};

struct LinePoint {
  Vec2 at;
  float width = 1;
  Color color = {};
};

// How a partly filled picture, such as a progress bar, is cut off.
enum class FillShape : uint8_t { Horizontal, Vertical, Radial90, Radial180, Radial360 };
struct Filling {
  FillShape shape = FillShape::Horizontal;
  float amount = 1;
  // The side or corner where the filling starts. Horizontal: 0 left, 1 right. Vertical: 0 bottom, 1 top.
  // Radial90: 0 lower left corner, the others clockwise. Radial180: 0 bottom, 1 left, 2 top, 3 right.
  // Radial360: 0 bottom, 1 right, 2 top, 3 left.
  int origin = 0;
  bool clockwise = true;
};

// Adds the outline of a rounded rectangle, anticlockwise, with enough points to look smooth on the screen.
// The radius is limited to half the smaller side, which turns a square into a circle.
void RoundedOutline(Box box, float radius, float pixel, std::vector<Vec2>& points);

class Painter {
 public:
  // The state with which a component draws. It starts with the object's world matrix, the component's colour
  // including the opacity of its groups, and normal blending. A component may change it without affecting the
  // next one.
  Matrix matrix;
  Color tint;
  Blend blend = Blend::Normal;

  // The size of a screen pixel in the component's coordinates, for hairlines and smooth edges.
  float PixelSize() const;
  Box View() const;  // a box around the visible area, in the component's coordinates

  // Clips everything drawn afterwards to a convex polygon, in addition to all outer clips. Its points are in
  // the component's coordinates, clockwise or anticlockwise. Each PushClip needs a PopClip.
  void PushClip(std::span<const Vec2> convex);
  void PushClip(Box box);
  void PopClip();

  // Draws triangles, whose corners may be listed clockwise or anticlockwise. Without a picture they have
  // plain colours.
  void Triangles(const Picture* picture, std::span<const Vertex> vertices, std::span<const uint16_t> indices);
  // Draws quads; each has four corners, listed in order around it.
  void Quads(const Picture* picture, std::span<const Vertex> corners);

  void Image(const Picture& picture, Box place, Color color = {});
  // Draws the part of the picture that `part` gives in shares of the picture's size, from 0 to 1.
  void Image(const Picture& picture, Box place, Box part, Color color = {});
  // Draws a nine-slice picture, whose borders are not stretched. `scale` enlarges the borders; they shrink if
  // the place is too small for them.
  void NineSlice(const Picture& picture, Box place, Rim rim, float scale);
  void Filled(const Picture& picture, Box place, Filling filling, Color color = {});

  // Plain shapes, antialiased at any size.
  void Convex(std::span<const Vec2> points, Color color);
  void Rectangle(Box place, Color color, float radius = 0);
  // Fills the whole view except for the rectangle `hole`.
  void Cover(Box hole, Color color, float radius = 0);
  void Ellipse(Box place, Color color);
  // Draws a sector of so many degrees, anticlockwise from the angle `from`. With an inner radius above 0 it
  // is a part of a ring.
  void Sector(Vec2 center, float inner, float outer, float from, float degrees, Color color);
  // Draws a line with round joints and ends.
  void Polyline(std::span<const Vec2> points, float width, Color color, bool closed = false);
  void Polyline(std::span<const LinePoint> points, bool closed = false);

  // The functions below are only for the renderer, which draws whole frames.
  Painter();
  ~Painter();
  // Begins painting on the target that Window::PaintOn has chosen. `camera` transforms world coordinates to
  // the target's pixels, counted from the bottom left.
  void Begin(const Matrix& camera, Vec2 targetSize);
  const Matrix& Camera() const { return camera; }
  // The number of the current clip polygon. It stays valid after PopClip until the next Begin, so that it can
  // be used again for everything below a mask.
  int Clip() const { return clip; }
  // Restores an earlier clip polygon and drops those that PushClip has added since.
  void UseClip(int earlier);
  void Flush();           // sends all collected triangles to the graphics card
  int LastCalls() const;  // the number of calls to the graphics card that the last Flush needed

 private:
  struct Batches;
  std::vector<Vertex>& Shape();  // returns an empty vertex buffer for building a shape
  // Draws a strip of quads between rows of vertices. Each row has `rowLength` vertices.
  void Strip(std::span<const Vertex> rows, int rowLength, bool closed);
  std::unique_ptr<Batches> batches;
  Matrix camera, toTarget;
  int clip = -1;
};

}  // namespace sprout
