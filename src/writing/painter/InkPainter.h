#pragma once
// A surface on its object that a finger paints on. Scenes and scripts know it as "Painter".
#include <memory>
#include <vector>

#include "engine/core/Convert.h"
#include "engine/core/Object.h"
#include "engine/draw/InkSurface.h"

namespace sprout {

class Camera;

// Scribbling brings the source picture to light; lines are plain colour.
enum class PaintType { Scribble = 0, ScribbleOverlay = 1, DrawLine = 2, DrawColorfulLine = 3, None = 100 };
DESCRIBE_ENUM(PaintType, Scribble, ScribbleOverlay, DrawLine, DrawColorfulLine, None);

class InkPainter : public Component {
 public:
  // Set in the scene.
  PaintType paintType = PaintType::Scribble;
  bool useVectorGraphic = true;  // a smooth round line instead of a row of stamps
  Asset<Picture> sourceTex;      // what scribbling brings to light
  Asset<Picture> pen;            // its shape; 100 pixels are a unit
  int renderTexWidth = 256, renderTexHeight = 256;
  Color penColor, canvasColor = {1, 1, 1, 0};
  float brushScale = 1;        // of the pen's size
  float drawLerpDamp = 0.02f;  // from stamp to stamp, in parts of the pen's smaller side
  std::vector<Color> paintColorful;
  float colorChangeRate = 1;  // colours a second
  bool isAutoInit = false, isShowSource = false;

  void Init();  // once; painting does nothing before
  bool isInited() const { return renderTexture != nullptr; }
  bool isErase() const { return erases; }
  void SetErase(bool on) { erases = on; }

  // Paints from the last point to this one; the first point of a stroke paints nothing.
  void Drawing(Vec2 screenPos, const Camera* camera = nullptr);
  void DrawAt(Vec2 world);
  void ClickDraw(Vec2 screenPos, const Camera* camera = nullptr);  // one stamp of the pen
  void EndDraw();

  void ResetCanvas();  // empty, or an unbroken cover when the pen erases
  void ClearCanvas();
  void ShowTexture(const Picture& texture);  // in place of everything
  void ShowScribbleComplete();

  Vec2 PenSize() const;                       // in canvas pixels
  Vec2 SpriteHitPoint2UV(Vec2 world) const;   // 0 to 1 on the canvas
  std::shared_ptr<InkSurface> renderTexture;  // the canvas; none before Init

  void Start() override;

 private:
  Pen MakePen() const;
  Vec2 ToCanvas(Vec2 world) const;
  void CycleColor();

  bool erases = false, drawing = false;
  Vec2 previous;
  size_t nextColor = 1;
  float colorShare = 0;
};

}  // namespace sprout
