#pragma once
// An InkPainter that needs nothing prepared: it shows its canvas by a sprite of its own, as large as its
// source picture, and paints in red unless told otherwise.
#include "writing/painter/InkPainter.h"
#include "writing/painter/PainterProgressChecker.h"

namespace sprout {

class RenderTexturePainter : public InkPainter {
 public:
  // Without the overlay kind, so that the lines have other numbers than in sprout::PaintType.
  enum class PaintType { Scribble = 0, DrawLine = 1, DrawColorfulLine = 2, None = 100 };

  RenderTexturePainter();
  Told<PaintType> kind{this};  // "paintType" in scenes
  Told<int> sortingLayer{this}, sortingOrder{this};
  Told<int> canvasWidth{this, 512}, canvasHeight{this, 512};  // below 2 they are ignored
  bool useSourceTexSize = true;
  bool isAutoDestroy = true;

  float canvasAlpha() const { return canvasColor.a; }
  void SetCanvasAlpha(float alpha);  // also fades what is shown
  void Init() override;
  void Dispose();  // Init makes a new canvas

  void FieldsChanged() override;
  void OnDestroy() override;

 private:
  void CreateQuad();
};
DESCRIBE_ENUM(RenderTexturePainter::PaintType, Scribble, DrawLine, DrawColorfulLine, None);

using PaintCompleteChecker = PainterProgressChecker;
using ScribbleCheckData = PainterCheckData;

}  // namespace sprout
