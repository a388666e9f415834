#pragma once
// Two special picture components. One cuts its picture to a circle or ring, the other can show a different
// picture for a while.
#include "engine/ui/Image.h"

namespace sprout {

// A picture that is cut to a circle or ring. `FillPercent` determines how much of the circle is visible.
class CircleImageWidget : public Image {
 public:
  Repaints<float> FillPercent = 1;
  Repaints<bool> Fill = true;  // true for a full circle, false for a ring
  Repaints<float> Thickness = 5;
  Repaints<int> Segements = 20;

  struct Mesh {
    std::vector<Vertex> vertices;
    std::vector<uint16_t> triangles;
  };
  Mesh BuildMesh() const;
  void Draw(Painter& painter) override;
};

// A picture component that can show another picture for a while: `m_OverrideSprite` is shown instead of
// `m_Sprite` as long as it is set.
class BaseImage : public Visual {
 public:
  Repaints<Asset<Picture>> m_Sprite, m_OverrideSprite;
  const Asset<Picture>& sprite() const { return m_Sprite; }
  bool SetSprite(const Asset<Picture>& to);  // sets the picture; returns false if it was already the same
  const Asset<Picture>& overrideSprite() const {
    return m_OverrideSprite.get() ? m_OverrideSprite.get() : sprite();
  }
  void Draw(Painter& painter) override;
};

}  // namespace sprout
