/*
 * Draws the picture as a fan of 64 triangles around the centre, with a thin band outside that
 * fades to transparent, and lays the ring over its edge.
 */
#include "engine/ui/CirclePicture.h"

#include <numbers>

#include "engine/core/Type.h"

namespace sprout {

void CirclePicture::Draw(Painter& painter) {
  Box box = object->LocalBox();
  Vec2 center = box.Center();
  float radius = std::min(box.width, box.height) / 2, inner = std::max(radius - rim, 0.f);
  const Picture& shown = picture ? *picture.get() : Picture::White();
  // Draws the central square of the picture as a circle with an antialiased edge.
  Vec2 natural = shown.size(), part = Vec2{1, 1} * std::min(natural.x, natural.y) / 2;
  // Half the central square as a share of the picture: 200 by 100 gives 0.25 and 0.5, so the
  // circle shows the middle half of the width and the full height.
  part = {part.x / natural.x, part.y / natural.y};
  float soft = painter.PixelSize() / 2;
  constexpr int Corners = 64;
  std::array<Vertex, 1 + 2 * Corners> points;
  std::array<uint16_t, 9 * Corners> indices;
  points[0] = {center, {0.5f, 0.5f}, {}};
  for (int i = 0; i < Corners; ++i) {
    float angle = 2 * std::numbers::pi_v<float> * i / Corners;
    Vec2 way{std::cos(angle), std::sin(angle)}, uv = Vec2{0.5f, 0.5f} + way * part;
    points[1 + i] = {center + way * std::max(inner - soft, 0.f), uv, {}};
    points[1 + Corners + i] = {center + way * (inner + soft), uv, {1, 1, 1, 0}};
    // The last corner connects back to the first, which closes the circle.
    int next = (i + 1) % Corners;
    std::array<int, 9> corners{
        0, 1 + i, 1 + next, 1 + i, 1 + Corners + i, 1 + Corners + next, 1 + i, 1 + Corners + next, 1 + next};
    std::copy(corners.begin(), corners.end(), &indices[9 * i]);
  }
  painter.Triangles(&shown, points, indices);
  // Starts inside the faded band, so that no gap shows between picture and ring.
  if (rim > 0) painter.Sector(center, inner - soft, radius, 0, 360, rimColor);
}

DESCRIBE(CirclePicture, Base(Image), Field(rim), Field(rimColor));

}  // namespace sprout
