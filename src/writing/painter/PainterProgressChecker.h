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
  Vec2 gridSize;  // distance between check points in pixels
  // Positions of the check points, in world units from the middle of the picture.
  std::vector<Vec2> checkPoints;

  // Spreads check points over all parts of the picture whose alpha is above `minAlpha`.
  static PainterCheckData FromPicture(const Picture& picture, Vec2 gridSize, uint8_t minAlpha = 0);
};

// Lets scene files contain a PainterCheckData as a record.
template <>
struct Conversion<std::shared_ptr<PainterCheckData>> {
  static Value To(const std::shared_ptr<PainterCheckData>& data);
  static bool From(const Value& value, std::shared_ptr<PainterCheckData>& to, const Lookup* lookup);
  static std::string Name() { return "check points"; }
};

// Measures how much of a shape the child has painted. The component belongs on the object of the InkPainter.
class PainterProgressChecker : public Component {
 public:
  std::shared_ptr<PainterCheckData> checkData;
  // Whether Reset makes all check points uncovered again. Otherwise, covered points are removed for good.
  bool canResetData = true;

  // Makes all check points uncovered again, and adapts to the current size of the painter's pen.
  void Reset();
  void Drawing(Vec2 screenPos, const Camera* camera = nullptr);
  // Marks the check points between the last position and `screenPos` as covered. Sets `inside` to true if
  // this covered at least one check point and others are still uncovered, otherwise to false.
  void Drawing2(Vec2 screenPos, bool& inside, const Camera* camera = nullptr);
  void DrawAt(Vec2 world);
  // Marks the check points near a line as covered. Both points are in the object's coordinates.
  void LerpDraw(Vec2 current, Vec2 prev);
  void LerpDraw2(Vec2 current, bool& inside, Vec2 prev);
  void ClickDraw(Vec2 screenPos, const Camera* camera = nullptr, bool isReverse = false);
  void EndDraw() { isDown = false; }
  float Progress() const;  // the share of check points that are covered, from 0 to 1; 0 if there are none
  void SetDataByTexture(const Picture& texture, const Picture& penTexture, float brushScale,
                        uint8_t minAlpha);

  void Start() override;

 private:
  Vec2 MoveTo(Vec2 local);  // makes `local` the pen's position and returns the previous one

  // the check points that are not covered yet
  std::shared_ptr<PainterCheckData> open = std::make_shared<PainterCheckData>();
  std::vector<Vec2> clicked;  // the check points that were covered by single taps
  size_t total = 0;
  float step = 0.01f;  // half the pen's size, in world units
  bool isDown = false;
  Vec2 previous;
};

}  // namespace sprout
