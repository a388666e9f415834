#include "writing/painter/RenderTexturePainter.h"

#include "engine/core/World.h"
#include "engine/draw/SpriteView.h"

namespace sprout {

DESCRIBE(RenderTexturePainter, Base(InkPainter), Field(kind, paintType), Field(sortingLayer),
         Field(sortingOrder), Field(canvasWidth), Field(canvasHeight), Field(useSourceTexSize),
         Field(isAutoDestroy), Method(canvasAlpha), Method(SetCanvasAlpha), Method(Dispose));

RenderTexturePainter::RenderTexturePainter() {
  renderTexWidth = canvasWidth;
  renderTexHeight = canvasHeight;
  penColor = {1, 0, 0, 1};
}

void RenderTexturePainter::Init() {
  if (isInited()) return;
  if (useSourceTexSize && sourceTex) {
    canvasWidth = sourceTex->width();
    canvasHeight = sourceTex->height();
  }
  if (kind == PaintType::DrawLine || kind == PaintType::DrawColorfulLine) canvasColor = {1, 1, 1, 1};
  InkPainter::Init();
  CreateQuad();
}

void RenderTexturePainter::CreateQuad() {
  auto* quad = object->Get<SpriteView>();
  if (!quad) return;  // the canvas is shown by an Image, which needs no drawing order
  quad->sortingLayer = sortingLayer;
  quad->order = sortingOrder;
}

void RenderTexturePainter::SetCanvasAlpha(float alpha) {
  canvasColor.a = alpha;
  if (auto* quad = object->Get<SpriteView>()) quad->SetAlpha(alpha);
}

// Applies changed fields. If the size has changed, the canvas is created again and is empty.
void RenderTexturePainter::FieldsChanged() {
  paintType = kind == PaintType::DrawLine           ? sprout::PaintType::DrawLine
              : kind == PaintType::DrawColorfulLine ? sprout::PaintType::DrawColorfulLine
              : kind == PaintType::None             ? sprout::PaintType::None
                                                    : sprout::PaintType::Scribble;
  if (canvasWidth >= 2) renderTexWidth = canvasWidth;
  if (canvasHeight >= 2) renderTexHeight = canvasHeight;
  // Widths and heights below 2 are ignored, so the canvas's real size is written back to the fields.
  canvasWidth = renderTexWidth;
  canvasHeight = renderTexHeight;
  if (!isInited()) return;
  if (renderTexture->width() != renderTexWidth || renderTexture->height() != renderTexHeight) {
    renderTexture = nullptr;
    InkPainter::Init();
  }
  CreateQuad();
}

void RenderTexturePainter::Dispose() {
  if (!isInited()) return;
  EndDraw();
  renderTexture = nullptr;
  Destroy(object->Get<SpriteView>());
}

void RenderTexturePainter::OnDestroy() {
  if (isAutoDestroy) Dispose();
}

}  // namespace sprout
