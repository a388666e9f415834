#pragma once
// Special picture components: a circular one, and one that can be covered temporarily.
#include "engine/ui/Image.h"

namespace sprout {

// A picture cut to a circle or ring, of which a share can be shown.
class CircleImageWidget : public Image {
 public:
  Repaints<float> FillPercent = 1;
  Repaints<bool> Fill = true;  // true: a full circle; false: a ring
  Repaints<float> Thickness = 5;
  Repaints<int> Segements = 20;

  struct Mesh {
    std::vector<Vertex> vertices;
    std::vector<uint16_t> triangles;
  };
  Mesh BuildMesh() const;
  void Draw(Painter& painter) override;
};

// A picture that can be temporarily replaced by another one (m_OverrideSprite).
class BaseImage : public Visual {
 public:
  Repaints<Asset<Picture>> m_Sprite, m_OverrideSprite;
  const Asset<Picture>& sprite() const { return m_Sprite; }
  bool SetSprite(const Asset<Picture>& to);  // returns whether the picture has changed
  const Asset<Picture>& overrideSprite() const {
    return m_OverrideSprite.get() ? m_OverrideSprite.get() : sprite();
  }
  void Draw(Painter& painter) override;
};

}  // namespace sprout
