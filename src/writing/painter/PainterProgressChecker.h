#pragma once
// Measures how much of a shape the pen has covered, using check points that are spread over the shape.
#include <memory>
#include <vector>

#include "engine/core/Convert.h"
#include "engine/core/Object.h"
#include "engine/draw/Picture.h"

namespace sprout {

class Camera;
class InkPainter;

struct PainterCheckData {
  Vec2 gridSize;                  // distance between check points in pixels
  std::vector<Vec2> checkPoints;  // positions in units, from the picture's middle

  // Puts check points on all parts of the picture whose alpha is above `minAlpha`.
  static PainterCheckData FromPicture(const Picture& picture, Vec2 gridSize, uint8_t minAlpha = 0);
};

// Lets scene files write PainterCheckData as a record.
template <>
struct Conversion<std::shared_ptr<PainterCheckData>> {
  static Value To(const std::shared_ptr<PainterCheckData>& data);
  static bool From(const Value& value, std::shared_ptr<PainterCheckData>& to, const Lookup* lookup);
  static std::string Name() { return "check points"; }
};

// The component belongs on the object of the InkPainter.
class PainterProgressChecker : public Component {
 public:
  std::shared_ptr<PainterCheckData> checkData;
  // false: covered points are removed from the check data for good, so Reset can't bring them back
  bool canResetData = true;

  void Reset();  // starts again with all points uncovered, and takes over the painter's current pen size
  void Drawing(Vec2 screenPos, const Camera* camera = nullptr);
  // Covers the points on the way to `screenPos`. `inside` becomes true if it has covered any and some are
  // left.
  void Drawing2(Vec2 screenPos, bool& inside, const Camera* camera = nullptr);
  void DrawAt(Vec2 world);
  void LerpDraw(Vec2 current, Vec2 prev);  // both points are in the object's coordinates
  void LerpDraw2(Vec2 current, bool& inside, Vec2 prev);
  void ClickDraw(Vec2 screenPos, const Camera* camera = nullptr, bool isReverse = false);
  void EndDraw() { isDown = false; }
  float Progress() const;  // the covered share, from 0 to 1; 0 if there are no points
  void SetDataByTexture(const Picture& texture, const Picture& penTexture, float brushScale,
                        uint8_t minAlpha);

  void Start() override;

 private:
  Vec2 MoveTo(Vec2 local);  // sets the current point and returns the one before

  // the points that are not covered yet
  std::shared_ptr<PainterCheckData> open = std::make_shared<PainterCheckData>();
  std::vector<Vec2> clicked;  // points that were covered by single taps
  size_t total = 0;
  float step = 0.01f;  // half the pen's size, in units
  bool isDown = false;
  Vec2 previous;
};

}  // namespace sprout
