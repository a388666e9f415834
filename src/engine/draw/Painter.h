#pragma once
// The draw batcher. A visible component adds triangles in its own coordinates, and the
// painter places, tints, clips and gathers them into as few calls to the graphics card as possible.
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
  Vec2 uv;  // place in the picture, (0, 0) its lower left and (1, 1) its upper right corner
  Color color;
};

struct LinePoint {
  Vec2 at;
  float width = 1;
  Color color = {};
};

// How a partly filled picture grows from 0 to 1.
enum class FillShape : uint8_t { Horizontal, Vertical, Radial90, Radial180, Radial360 };
struct Filling {
  FillShape shape = FillShape::Horizontal;
  float amount = 1;
  // Horizontal: 0 left, 1 right. Vertical: 0 bottom, 1 top. Radial90: 0 lower left corner, then clockwise.
  // Radial180 and Radial360: 0 bottom, 1 left (right for 360), 2 top, 3 the remaining side.
  int origin = 0;
  bool clockwise = true;
};

// The corners of a box with round ones, anticlockwise, smooth for pixels of that size. The radius is at most
// half the smaller side, which makes a circle of a square.
void RoundedOutline(Box box, float radius, float pixel, std::vector<Vec2>& points);

class Painter {
 public:
  // For the component that is being drawn these start as its place in the world, its colour with the
  // opacity of its groups, and normal blending. It may change them; the next one gets its own.
  Matrix matrix;
  Color tint;
  Blend blend = Blend::Normal;

  // The size of a screen pixel in present coordinates: for hairlines and smooth edges.
  float PixelSize() const;
  Box View() const;  // an upright box around all that the screen shows, in present coordinates

  // Clips later drawing to the convex polygon (in present coordinates, either turning sense) and
  // to all clips around it. Every push needs its pop.
  void PushClip(std::span<const Vec2> convex);
  void PushClip(Box box);
  void PopClip();

  // Without a picture the colours are plain. Triangles may turn either way.
  void Triangles(const Picture* picture, std::span<const Vertex> vertices, std::span<const uint16_t> indices);
  void Quads(const Picture* picture, std::span<const Vertex> corners);  // four each, in order around

  void Image(const Picture& picture, Box place, Color color = {});
  void Image(const Picture& picture, Box place, Box part, Color color = {});  // part of it, from 0 to 1
  // The rim keeps its size times `scale`, and shrinks when the place is too small for it.
  void NineSlice(const Picture& picture, Box place, Rim rim, float scale = 1, Color color = {},
                 bool hollow = false);
  void Tiled(const Picture& picture, Box place, Vec2 tile, Color color = {});
  void Filled(const Picture& picture, Box place, Filling filling, Color color = {});

  // Plain shapes with edges smooth at any size.
  void Convex(std::span<const Vec2> points, Color color);
  void Rectangle(Box place, Color color, float radius = 0);
  void Frame(Box place, Color color, float thickness, float radius = 0);
  void Cover(Box hole, Color color, float radius = 0);  // everything but the hole
  void Ellipse(Box place, Color color);
  // From an angle on, so many degrees anticlockwise; a ring when the inner radius is above 0.
  void Sector(Vec2 center, float inner, float outer, float from, float degrees, Color color);
  // With round joints and ends.
  void Polyline(std::span<const Vec2> points, float width, Color color, bool closed = false);
  void Polyline(std::span<const LinePoint> points, bool closed = false);

  // ---- For the code that draws whole frames ----
  Painter();
  ~Painter();
  // World to pixels of what Window::PaintOn has chosen, both counted from the bottom left.
  void Begin(const Matrix& camera, Vec2 targetSize);
  const Matrix& Camera() const { return camera; }
  // A clip outlives its push until the next Begin, so that it can serve everything below an object.
  int Clip() const { return clip; }
  void UseClip(int earlier);  // also forgets pushes that found no pop
  void Flush();               // hands everything gathered to the graphics card
  int LastCalls() const;      // how many calls the last flush took

 private:
  struct Batches;
  std::vector<Vertex>& Shape();  // empty space for building one
  // Rows of equally many points each; neighbouring rows are joined by quads.
  void Strip(std::span<const Vertex> rows, int rowLength, bool closed);
  std::unique_ptr<Batches> batches;
  Matrix camera, toTarget;
  int clip = -1;
};

}  // namespace sprout
