#pragma once
// Pictures that are cut by their shape.
#include "engine/ui/Image.h"

namespace sprout {

// A pie or a ring, drawn as far as a share of its segments.
class CircleImageWidget : public Image {
 public:
  Seen<float> FillPercent = 1;
  Seen<bool> Fill = true;  // a pie; else a ring
  Seen<float> Thickness = 5;
  Seen<int> Segements = 20;

  struct Mesh {
    std::vector<Vertex> vertices;
    std::vector<uint16_t> triangles;
  };
  Mesh BuildMesh() const;
  void Draw(Painter& painter) override;
};

// A picture that another one can cover for a while.
class BaseImage : public Image {
 public:
  Seen<Asset<Picture>> overrideSprite;
  const Asset<Picture>& ShownSprite() const {
    return overrideSprite.get() ? overrideSprite.get() : picture.get();
  }
  void Draw(Painter& painter) override;
};

}  // namespace sprout
