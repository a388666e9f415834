#pragma once
// A mesh renderer: draws triangles given in the object's own coordinates.
#include "engine/draw/Visual.h"

namespace sprout {

class MeshView : public Visual {
 public:
  Repaints<Asset<Picture>> picture;  // the mesh's texture; none: plain colours

  // Sets the mesh's triangles. Three indices in a row are the corners of one triangle.
  void SetMesh(std::vector<Vertex> newVertices, std::vector<uint16_t> newTriangles);
  const std::vector<Vertex>& Vertices() const { return vertices; }
  const std::vector<uint16_t>& Triangles() const { return triangles; }
  Box Bounds() const override { return bounds; }
  void Draw(Painter& painter) override;

 private:
  std::vector<Vertex> vertices;
  std::vector<uint16_t> triangles;
  Box bounds;
};

}  // namespace sprout
