#pragma once
// An InkPainter that needs no preparation: it creates a sprite for its canvas, as large as its source
// picture, and paints in red by default.
#include "writing/painter/InkPainter.h"
#include "writing/painter/PainterProgressChecker.h"

namespace sprout {

class RenderTexturePainter : public InkPainter {
 public:
  // The values in scene files. This enumeration lacks ScribbleOverlay, so its line kinds have other numbers
  // than those of sprout::PaintType.
  enum class PaintType { Scribble = 0, DrawLine = 1, DrawColorfulLine = 2, None = 100 };

  RenderTexturePainter();
  Told<PaintType> kind{this};  // the field "paintType" of scene files
  Told<int> sortingLayer{this}, sortingOrder{this};
  Told<int> canvasWidth{this, 512}, canvasHeight{this, 512};  // values below 2 are ignored
  bool useSourceTexSize = true;
  bool isAutoDestroy = true;

  float canvasAlpha() const { return canvasColor.a; }
  void SetCanvasAlpha(float alpha);  // sets the opacity of the canvas, including what is already painted
  void Init() override;
  void Dispose();  // releases the canvas; Init creates a new one

  void FieldsChanged() override;
  void OnDestroy() override;

 private:
  void CreateQuad();
};
DESCRIBE_ENUM(RenderTexturePainter::PaintType, Scribble, DrawLine, DrawColorfulLine, None);

using PaintCompleteChecker = PainterProgressChecker;
using ScribbleCheckData = PainterCheckData;

}  // namespace sprout
