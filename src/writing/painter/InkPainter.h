#pragma once
// A canvas on which the child paints with a finger. Scene files and scripts call this component "Painter".
#include <memory>
#include <vector>

#include "engine/core/Convert.h"
#include "engine/core/Object.h"
#include "engine/draw/InkSurface.h"

namespace sprout {

class Camera;
class MeshView;

// How a painter paints: the scribbling kinds reveal the picture `sourceTex`, and the line kinds draw in plain
// colours.
enum class PaintType { Scribble = 0, ScribbleOverlay = 1, DrawLine = 2, DrawColorfulLine = 3, None = 100 };
DESCRIBE_ENUM(PaintType, Scribble, ScribbleOverlay, DrawLine, DrawColorfulLine, None);

class InkPainter : public Component {
 public:
  // The following fields are set in scene files.
  PaintType paintType = PaintType::Scribble;
  bool useVectorGraphic = true;  // whether strokes are smooth round lines instead of rows of stamps
  Asset<Picture> sourceTex;      // the picture that scribbling reveals
  Asset<Picture> pen;            // the pen's shape; 100 pixels of this picture are one world unit
  Asset<Picture> mask;  // the pen paints only where this picture is opaque; if empty, it paints everywhere
  int renderTexWidth = 256, renderTexHeight = 256;
  Color penColor, canvasColor = {1, 1, 1, 0};
  float brushScale = 1;  // scale of the pen
  // Distance between two stamps of a stroke, as a share of the pen's smaller side.
  float drawLerpDamp = 0.02f;
  std::vector<Color> paintColorful;
  float colorChangeRate = 1;  // how many colours a colourful line goes through in a second
  bool isAutoInit = false, isShowSource = false;
  bool m_isEraser = false;
  // The meshes that show the canvas and on which the child paints. If there are none, a sprite or Image shows
  // it.
  std::vector<Ref<MeshView>> m_colliders;

  virtual void Init();  // creates the canvas if there is none; before that, nothing can be painted
  bool isInited() const { return renderTexture != nullptr; }
  bool isErase() const { return m_isEraser; }
  void SetErase(bool on) { m_isEraser = on; }

  // Paints a line from the last point to the given one. The first point of a stroke paints nothing. A line
  // that ends outside the canvas is skipped unless `drawOutside` is set. With `posIsInRectangle`, the point
  // is in the object's own coordinates.
  void Drawing(Vec2 screenPosOrUV, const Camera* camera = nullptr, bool drawOutside = false,
               bool posIsInRectangle = false);
  void DrawAt(Vec2 world);
  // Paints one stamp. By default it uses the painter's own pen, size and canvas.
  void ClickDraw(Vec2 screenPosOrUV, const Camera* camera = nullptr, Asset<Picture> stamp = nullptr,
                 float penScale = 0, InkSurface* rt = nullptr, bool posIsInRectangle = false);
  // `LerpDraw` paints a section of a stroke as a row of stamps, `VectorGraphicDraw` as a smooth line. Both
  // points are in canvas pixels.
  void LerpDraw(Vec2 current, Vec2 prev, bool drawOutside);
  void VectorGraphicDraw(Vec2 current, Vec2 prev, bool drawOutside);
  static bool Intersect(Box a, Box b) { return a.Overlaps(b); }
  void EndDraw();

  // Makes the canvas transparent. If the pen is an eraser, fills the canvas with `canvasColor` instead, so
  // that there is something to erase.
  void ResetCanvas();
  void ClearCanvas();
  void ShowTexture(const Picture& texture);  // replaces what is on the canvas with `texture`
  void ShowScribbleComplete();

  Vec2 PenSize() const;  // the pen's size in canvas pixels
  // Returns the point of the canvas at a position in the world; each coordinate is from 0 to 1.
  Vec2 SpriteHitPoint2UV(Vec2 hitPointOrUV, bool posIsInRectangle = false) const;
  std::shared_ptr<InkSurface> renderTexture;  // the canvas; null before Init was called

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
