#pragma once
// Tells how much of a shape the pen has covered, by points that are spread over the shape.
#include <memory>
#include <vector>

#include "engine/core/Object.h"
#include "engine/draw/Picture.h"

namespace sprout {

class Camera;
class InkPainter;

struct PainterCheckData {
  Vec2 gridSize;                  // from point to point, in pixels
  std::vector<Vec2> checkPoints;  // in units from the picture's middle

  // Points on all places of the picture that are less transparent than `minAlpha`.
  static PainterCheckData FromPicture(const Picture& picture, Vec2 gridSize, uint8_t minAlpha = 0);
};

// Stands on the painter's object.
class PainterProgressChecker : public Component {
 public:
  std::shared_ptr<PainterCheckData> checkData;

  void Reset();  // nothing is covered; the pen has the painter's present size
  void Drawing(Vec2 screenPos, const Camera* camera = nullptr);
  bool DrawAt(Vec2 world);  // whether it covered something on the way here
  void ClickDraw(Vec2 screenPos, const Camera* camera = nullptr, bool isReverse = false);
  void EndDraw() { isDown = false; }
  float Progress() const;  // 0 to 1; 0 without points
  void SetDataByTexture(const Picture& texture, const Picture& penTexture, float brushScale,
                        uint8_t minAlpha);

  void Start() override;

 private:
  std::vector<Vec2> open, clicked;  // not covered yet, and covered by single clicks
  size_t total = 0;
  float step = 0.01f;  // half the pen's size
  bool isDown = false;
  Vec2 previous;
};

}  // namespace sprout
