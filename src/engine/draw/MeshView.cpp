#include "engine/draw/MeshView.h"

#include "engine/core/Type.h"

namespace sprout {

void MeshView::SetMesh(std::vector<Vertex> newVertices, std::vector<uint16_t> newTriangles) {
  vertices = std::move(newVertices);
  triangles = std::move(newTriangles);
  bounds = {};
  if (!vertices.empty()) {
    Vec2 low = vertices[0].at, high = low;
    for (const Vertex& vertex : vertices) {
      low = {std::min(low.x, vertex.at.x), std::min(low.y, vertex.at.y)};
      high = {std::max(high.x, vertex.at.x), std::max(high.y, vertex.at.y)};
    }
    bounds = Box::Around(low, high);
  }
  ScreenChanged();
}

void MeshView::Draw(Painter& painter) { painter.Triangles(picture, vertices, triangles); }

DESCRIBE(MeshView, Base(Visual), Field(picture));

}  // namespace sprout
