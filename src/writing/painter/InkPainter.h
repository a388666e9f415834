#pragma once
// A canvas on which the child paints with a finger. Scenes and scripts call this component "Painter".
#include <memory>
#include <vector>

#include "engine/core/Convert.h"
#include "engine/core/Object.h"
#include "engine/draw/InkSurface.h"

namespace sprout {

class Camera;
class MeshView;

// The scribbling kinds reveal the source picture; the line kinds draw in plain colours.
enum class PaintType { Scribble = 0, ScribbleOverlay = 1, DrawLine = 2, DrawColorfulLine = 3, None = 100 };
DESCRIBE_ENUM(PaintType, Scribble, ScribbleOverlay, DrawLine, DrawColorfulLine, None);

class InkPainter : public Component {
 public:
  // These fields are set in the scene.
  PaintType paintType = PaintType::Scribble;
  bool useVectorGraphic = true;  // draws a smooth round line instead of a row of stamps
  Asset<Picture> sourceTex;      // the picture that scribbling reveals
  Asset<Picture> pen;            // the pen's shape; 100 of its pixels are one unit
  Asset<Picture> mask;           // the pen paints only where this picture is opaque
  int renderTexWidth = 256, renderTexHeight = 256;
  Color penColor, canvasColor = {1, 1, 1, 0};
  float brushScale = 1;        // scale of the pen
  float drawLerpDamp = 0.02f;  // distance between two stamps, as a share of the pen's smaller side
  std::vector<Color> paintColorful;
  float colorChangeRate = 1;  // colours per second of a colourful line
  bool isAutoInit = false, isShowSource = false;
  bool m_isEraser = false;
  std::vector<Ref<MeshView>> m_colliders;  // if set, the child paints on these meshes, which show the canvas

  virtual void Init();  // creates the canvas, once; painting does nothing before
  bool isInited() const { return renderTexture != nullptr; }
  bool isErase() const { return m_isEraser; }
  void SetErase(bool on) { m_isEraser = on; }

  // Paints from the last point to this one; the first point of a stroke only sets the start. A section that
  // ends outside the canvas is skipped unless `drawOutside` is set. With `posIsInRectangle`, the point is in
  // the object's own coordinates.
  void Drawing(Vec2 screenPosOrUV, const Camera* camera = nullptr, bool drawOutside = false,
               bool posIsInRectangle = false);
  void DrawAt(Vec2 world);
  // Paints one stamp, by default with the painter's own pen and size on its own canvas.
  void ClickDraw(Vec2 screenPosOrUV, const Camera* camera = nullptr, Asset<Picture> stamp = nullptr,
                 float penScale = 0, InkSurface* rt = nullptr, bool posIsInRectangle = false);
  // Paints one section of a stroke, as stamps or as a smooth line. Both points are in canvas pixels.
  void LerpDraw(Vec2 current, Vec2 prev, bool drawOutside);
  void VectorGraphicDraw(Vec2 current, Vec2 prev, bool drawOutside);
  static bool Intersect(Box a, Box b) { return a.Overlaps(b); }
  void EndDraw();

  void ResetCanvas();  // clears the canvas; if the pen erases, covers it completely
  void ClearCanvas();
  void ShowTexture(const Picture& texture);  // replaces the canvas's content with `texture`
  void ShowScribbleComplete();

  Vec2 PenSize() const;  // the pen's size in canvas pixels
  // the position on the canvas, each coordinate from 0 to 1
  Vec2 SpriteHitPoint2UV(Vec2 hitPointOrUV, bool posIsInRectangle = false) const;
  std::shared_ptr<InkSurface> renderTexture;  // the canvas; null before Init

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
