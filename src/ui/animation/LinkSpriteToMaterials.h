#pragma once
// Shows a picture on a mesh that is built in code: a rectangle with the picture's proportions, or a disc.
#include "engine/draw/MeshView.h"

namespace sprout {

class LinkSpriteToMaterials : public Component {
 public:
  enum class Type { Rectangle, Circle };
  Asset<Picture> resource;
  int orderLayer = 0;
  float Radius = 1;  // the radius of the mesh if it is a disc
  int Segments = 60;
  Type type = Type::Rectangle;

  // Converts a picture's width or height to a size for the mesh: halves it if `Fixed` is true, then divides
  // it by ten until it is at most ten.
  static float NormalizeVertices(float value, bool Fixed);
  void Start() override { current_texture = resource; }
  void Update() override;

 private:
  void Build();
  Asset<Picture> current_texture;
  Type cureent_type = Type::Rectangle;
};

}  // namespace sprout
