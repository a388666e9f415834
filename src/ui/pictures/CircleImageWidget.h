#pragma once
// Pictures that are cut by their shape.
#include "engine/ui/Image.h"

namespace sprout {

// A pie or a ring, drawn as far as a share of its segments.
class CircleImageWidget : public Image {
 public:
  Repaints<float> FillPercent = 1;
  Repaints<bool> Fill = true;  // a pie; else a ring
  Repaints<float> Thickness = 5;
  Repaints<int> Segements = 20;

  struct Mesh {
    std::vector<Vertex> vertices;
    std::vector<uint16_t> triangles;
  };
  Mesh BuildMesh() const;
  void Draw(Painter& painter) override;
};

// A picture that another one can cover for a while.
class BaseImage : public Visual {
 public:
  Repaints<Asset<Picture>> m_Sprite, m_OverrideSprite;
  const Asset<Picture>& sprite() const { return m_Sprite; }
  bool SetSprite(const Asset<Picture>& to);  // whether it is another one
  const Asset<Picture>& overrideSprite() const {
    return m_OverrideSprite.get() ? m_OverrideSprite.get() : sprite();
  }
  void Draw(Painter& painter) override;
};

}  // namespace sprout
