#pragma once
// A painter for scene files that needs no preparation: it creates a sprite to show its canvas, makes the
// canvas as large as the source picture, and paints in red by default.
#include "writing/painter/InkPainter.h"
#include "writing/painter/PainterProgressChecker.h"

namespace sprout {

class RenderTexturePainter : public InkPainter {
 public:
  // The numbers in scene files for the kinds of painting. They differ from those of sprout::PaintType, which
  // has one more kind, ScribbleOverlay.
  enum class PaintType { Scribble = 0, DrawLine = 1, DrawColorfulLine = 2, None = 100 };

  RenderTexturePainter();
  Observed<PaintType> kind{this};  // the kind of painting; scene files call it "paintType"
  Observed<int> sortingLayer{this}, sortingOrder{this};
  // The size of the canvas in pixels; values below 2 are ignored.
  Observed<int> canvasWidth{this, 512}, canvasHeight{this, 512};
  bool useSourceTexSize = true;
  bool isAutoDestroy = true;

  float canvasAlpha() const { return canvasColor.a; }
  // Changes the opacity of the whole canvas, including what is already painted.
  void SetCanvasAlpha(float alpha);
  void Init() override;
  void Dispose();  // releases the canvas; calling Init creates a new one

  void FieldsChanged() override;
  void OnDestroy() override;

 private:
  void CreateQuad();
};
DESCRIBE_ENUM(RenderTexturePainter::PaintType, Scribble, DrawLine, DrawColorfulLine, None);

using PaintCompleteChecker = PainterProgressChecker;
using ScribbleCheckData = PainterCheckData;

}  // namespace sprout
