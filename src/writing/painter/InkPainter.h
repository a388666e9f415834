#pragma once
// A surface on its object that a finger paints on. Scenes and scripts know it as "Painter".
#include <memory>
#include <vector>

#include "engine/core/Convert.h"
#include "engine/core/Object.h"
#include "engine/draw/InkSurface.h"

namespace sprout {

class Camera;
class MeshView;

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
  Asset<Picture> mask;           // the pen works only as far as this is opaque
  int renderTexWidth = 256, renderTexHeight = 256;
  Color penColor, canvasColor = {1, 1, 1, 0};
  float brushScale = 1;        // of the pen's size
  float drawLerpDamp = 0.02f;  // from stamp to stamp, in parts of the pen's smaller side
  std::vector<Color> paintColorful;
  float colorChangeRate = 1;  // colours a second
  bool isAutoInit = false, isShowSource = false;
  bool m_isEraser = false;
  std::vector<Ref<MeshView>> m_colliders;  // when there are any, a touch paints where they show the canvas

  virtual void Init();  // once; painting does nothing before
  bool isInited() const { return renderTexture != nullptr; }
  bool isErase() const { return m_isEraser; }
  void SetErase(bool on) { m_isEraser = on; }

  // Paints from the last point to this one; the first point of a stroke paints nothing. A piece that ends
  // beside the canvas is left out unless `drawOutside`. With `posIsInRectangle` the point is in the object's
  // own coordinates.
  void Drawing(Vec2 screenPosOrUV, const Camera* camera = nullptr, bool drawOutside = false,
               bool posIsInRectangle = false);
  void DrawAt(Vec2 world);
  // One stamp; by default of the painter's own pen and size, on its canvas.
  void ClickDraw(Vec2 screenPosOrUV, const Camera* camera = nullptr, Asset<Picture> stamp = nullptr,
                 float penScale = 0, InkSurface* rt = nullptr, bool posIsInRectangle = false);
  // One piece in canvas pixels: as a row of stamps, or as a smooth line.
  void LerpDraw(Vec2 current, Vec2 prev, bool drawOutside);
  void VectorGraphicDraw(Vec2 current, Vec2 prev, bool drawOutside);
  static bool Intersect(Box a, Box b) { return a.Overlaps(b); }
  void EndDraw();

  void ResetCanvas();  // empty, or an unbroken cover when the pen erases
  void ClearCanvas();
  void ShowTexture(const Picture& texture);  // in place of everything
  void ShowScribbleComplete();

  Vec2 PenSize() const;                                                            // in canvas pixels
  Vec2 SpriteHitPoint2UV(Vec2 hitPointOrUV, bool posIsInRectangle = false) const;  // 0 to 1 on the canvas
  std::shared_ptr<InkSurface> renderTexture;  // the canvas; none before Init

  void Start() override;

 private:
  Pen MakePen() const;
  Vec2 CanvasSize() const { return {float(renderTexWidth), float(renderTexHeight)}; }
  bool Reaches(Vec2 center) const;
  std::optional<Vec2> Locate(Vec2 screenPosOrUV, const Camera* camera, bool posIsInRectangle);
  void DrawTo(Vec2 uv, bool drawOutside);
  void CycleColor();

  bool drawing = false;
  Vec2 previous;
  size_t nextColor = 1;
  float colorShare = 0;
};

}  // namespace sprout
