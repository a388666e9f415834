#include "writing/painter/InkPainter.h"

#include "engine/draw/Camera.h"
#include "engine/draw/SpriteView.h"
#include "engine/ui/Image.h"

namespace sprout {

DESCRIBE(InkPainter, Alias(Painter), Field(paintType), Field(useVectorGraphic), Field(sourceTex), Field(pen),
         Field(renderTexWidth), Field(renderTexHeight), Field(penColor), Field(canvasColor),
         Field(brushScale), Field(drawLerpDamp), Field(paintColorful), Field(colorChangeRate),
         Field(isAutoInit), Field(isShowSource), Method(Init), Method(EndDraw), Method(ResetCanvas),
         Method(ClearCanvas), Method(ShowScribbleComplete), Method(SetErase));

namespace {
bool DrawsLines(PaintType type) { return type == PaintType::DrawLine || type == PaintType::DrawColorfulLine; }
Vec2 WorldPoint(Vec2 screen, const Camera* camera) {
  if (!camera) camera = Camera::Main();
  return camera ? camera->ScreenToWorld(screen) : screen;
}
}  // namespace

void InkPainter::Start() {
  if (isAutoInit) Init();
}

void InkPainter::Init() {
  if (renderTexture) return;
  renderTexture = std::make_shared<InkSurface>(std::max(1, renderTexWidth), std::max(1, renderTexHeight));
  if (auto* image = object->Get<Image>()) image->picture = renderTexture->picture();
  else object->GetOrAdd<SpriteView>()->picture = renderTexture->picture();
  if (isShowSource && sourceTex) ShowTexture(*sourceTex);
  else ResetCanvas();
}

Vec2 InkPainter::PenSize() const { return (pen ? pen->size() : Vec2{2, 2}) * brushScale; }

Pen InkPainter::MakePen() const {
  Pen made{.kind = Pen::Paints, .color = penColor, .width = PenSize().x};
  if (erases) made.kind = Pen::Erases;
  else if (!DrawsLines(paintType) && sourceTex) {
    made.kind = Pen::Reveals;
    made.revealed = sourceTex.shared();
  }
  if (!useVectorGraphic) {
    made.shape = pen.shared();
    made.spacing = drawLerpDamp;
  }
  return made;
}

Vec2 InkPainter::ToCanvas(Vec2 world) const {
  Vec2 local = object->ToLocal(world), size = {float(renderTexWidth), float(renderTexHeight)};
  return object->HasRect() ? local + object->GetRect().pivot * size : local * PixelsPerUnit + size / 2;
}

Vec2 InkPainter::SpriteHitPoint2UV(Vec2 world) const {
  Vec2 at = ToCanvas(world);
  return {at.x / float(renderTexWidth), at.y / float(renderTexHeight)};
}

void InkPainter::Drawing(Vec2 screenPos, const Camera* camera) { DrawAt(WorldPoint(screenPos, camera)); }

void InkPainter::DrawAt(Vec2 world) {
  if (!renderTexture) return;
  Vec2 at = ToCanvas(world);
  if (!drawing) previous = at;
  drawing = true;
  if (paintType == PaintType::DrawColorfulLine) CycleColor();
  if (at == previous) return;
  renderTexture->Line(MakePen(), previous, at);
  previous = at;
}

void InkPainter::CycleColor() {
  if (paintColorful.empty()) return;
  nextColor %= paintColorful.size();
  penColor = Lerp(penColor, paintColorful[nextColor], std::min(1.0f, Time::Delta() * colorChangeRate));
  colorShare += Time::Delta() * colorChangeRate;
  if (colorShare <= 1) return;
  colorShare = 0;
  nextColor = (nextColor + 1) % paintColorful.size();
}

void InkPainter::ClickDraw(Vec2 screenPos, const Camera* camera) {
  Vec2 uv = SpriteHitPoint2UV(WorldPoint(screenPos, camera));
  if (!renderTexture || uv.x < 0 || uv.x >= 1 || uv.y < 0 || uv.y >= 1) return;
  Pen stamp = MakePen();
  stamp.shape = pen.shared();
  renderTexture->Dot(stamp, uv * Vec2{float(renderTexWidth), float(renderTexHeight)});
}

void InkPainter::EndDraw() {
  drawing = false;
  if (renderTexture) renderTexture->EndStroke();
}

void InkPainter::ResetCanvas() {
  if (!renderTexture) return;
  if (erases) renderTexture->Clear(canvasColor.WithAlpha(1));
  else renderTexture->Clear();
}

void InkPainter::ClearCanvas() {
  if (renderTexture) renderTexture->Clear();
}

void InkPainter::ShowTexture(const Picture& texture) {
  if (renderTexture) renderTexture->Copy(texture);
}

void InkPainter::ShowScribbleComplete() {
  if (DrawsLines(paintType)) return;
  if (erases) ClearCanvas();
  else if (sourceTex) ShowTexture(*sourceTex);
}

}  // namespace sprout
