/*
 * Builds a circle or ring out of triangles on each draw and stretches the picture's coordinates
 * over the whole box, so that the shape cuts the picture instead of squeezing it. BaseImage simply
 * draws its override picture or, without one, its normal picture.
 */
#include "ui/pictures/CircleImageWidget.h"
#include "ui/SetPropertyUtilityExt.h"

namespace sprout {

CircleImageWidget::Mesh CircleImageWidget::BuildMesh() const {
  Box box = object->LocalBox();
  constexpr int MostSegments = 1000;
  // Even a ring with 1000 segments has only 2000 vertices, which fit the 16-bit indices.
  int segments = std::clamp(Segements.get(), 1, MostSegments);
  int count =
      static_cast<int>(std::ceil(std::clamp(FillPercent.get(), 0.f, 1.f) * static_cast<float>(segments)));
  float radius = std::min(box.width, box.height) / 2;
  float inner = radius - std::clamp(Thickness.get(), 0.f, box.width / 2);
  Mesh mesh;
  auto add = [&](int segment, float distance) {
    float angle = 2 * std::numbers::pi_v<float> * static_cast<float>(segment) / static_cast<float>(segments);
    Vec2 at = box.Center() + Vec2{std::cos(angle), std::sin(angle)} * std::max(distance, 0.f);
    mesh.vertices.push_back({at, {(at.x - box.x) / box.width, (at.y - box.y) / box.height}, {}});
  };
  auto connect = [&](std::initializer_list<int> corners) {
    for (int corner : corners) mesh.triangles.push_back(static_cast<uint16_t>(corner));
  };
  bool isClosed = FillPercent >= 1;
  if (Fill) {
    add(0, 0);
    for (int k = 0; k < count; ++k) add(k, radius);
    // Vertex 0 is the centre and the rim starts at 1. A full circle of 20 segments needs one more
    // triangle, from vertex 20 back to 1.
    for (int k = 1; k < count; ++k) connect({k, 0, k + 1});
    if (isClosed) connect({count, 0, 1});
  } else {
    for (int k = 0; k < count; ++k) {
      add(k, inner);
      add(k, radius);
    }
    // Inner vertices have even numbers, outer ones odd. A closed ring runs one step further, where
    // `next` wraps to 0; with no segments the loop never runs, so the modulo can't divide by zero.
    for (int k = 0; k + 1 < count + isClosed; ++k) {
      int next = (k + 1) % count;
      connect({2 * k + 1, 2 * k, 2 * next + 1, 2 * k, 2 * next, 2 * next + 1});
    }
  }
  return mesh;
}
void CircleImageWidget::Draw(Painter& painter) {
  Mesh mesh = BuildMesh();
  painter.Triangles(picture, mesh.vertices, mesh.triangles);
}

// While an override picture is set, the new picture is stored but not visible.
bool BaseImage::SetSprite(const Asset<Picture>& to) { return SetPropertyUtilityExt::SetClass(m_Sprite, to); }
void BaseImage::Draw(Painter& painter) {
  if (const Picture* shown = overrideSprite()) painter.Image(*shown, object->LocalBox());
}

DESCRIBE(CircleImageWidget, Base(Image), Field(FillPercent), Field(Fill), Field(Thickness), Field(Segements));
DESCRIBE(BaseImage, Base(Visual), Field(m_Sprite, sprite), Field(m_OverrideSprite, overrideSprite));

}  // namespace sprout
