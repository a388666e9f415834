#pragma once
// Tells how much of a shape the pen has covered, by points that are spread over the shape.
#include <memory>
#include <vector>

#include "engine/core/Convert.h"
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

// Scene files write it as a record.
template <>
struct Conversion<std::shared_ptr<PainterCheckData>> {
  static Value To(const std::shared_ptr<PainterCheckData>& data);
  static bool From(const Value& value, std::shared_ptr<PainterCheckData>& to, const Lookup* lookup);
  static std::string Name() { return "check points"; }
};

// Stands on the painter's object.
class PainterProgressChecker : public Component {
 public:
  std::shared_ptr<PainterCheckData> checkData;
  bool canResetData = true;  // else covered points leave the check data itself, for good

  void Reset();  // nothing is covered; the pen has the painter's present size
  void Drawing(Vec2 screenPos, const Camera* camera = nullptr);
  // `inside`: it covered something on the way here, and something is left.
  void Drawing2(Vec2 screenPos, bool& inside, const Camera* camera = nullptr);
  void DrawAt(Vec2 world);
  void LerpDraw(Vec2 current, Vec2 prev);  // in the object's coordinates
  void LerpDraw2(Vec2 current, bool& inside, Vec2 prev);
  void ClickDraw(Vec2 screenPos, const Camera* camera = nullptr, bool isReverse = false);
  void EndDraw() { isDown = false; }
  float Progress() const;  // 0 to 1; 0 without points
  void SetDataByTexture(const Picture& texture, const Picture& penTexture, float brushScale,
                        uint8_t minAlpha);

  void Start() override;

 private:
  Vec2 MoveTo(Vec2 local);  // gives the point before

  std::shared_ptr<PainterCheckData> open = std::make_shared<PainterCheckData>();  // not covered yet
  std::vector<Vec2> clicked;                                                      // covered by single clicks
  size_t total = 0;
  float step = 0.01f;  // half the pen's size
  bool isDown = false;
  Vec2 previous;
};

}  // namespace sprout
