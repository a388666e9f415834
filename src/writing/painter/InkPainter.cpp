/*
 * Paints strokes onto an InkSurface that an Image, a SpriteView or a set of meshes shows. Init has
 * to create the surface first; until then DrawTo does nothing. Drawing converts a screen position
 * with Locate, DrawAt takes a world position, and both pass a point to DrawTo, which joins it to
 * the previous one. EndDraw breaks that chain, so that the next point begins a new stroke. MakePen
 * chooses for each section whether the pen paints, erases or reveals the source picture.
 */
#include "writing/painter/InkPainter.h"

#include "engine/draw/Camera.h"
#include "engine/draw/MeshView.h"
#include "engine/draw/SpriteView.h"
#include "engine/physics/HitShapes.h"
#include "engine/ui/Image.h"

namespace sprout {

DESCRIBE(InkPainter, Alias(Painter), Field(paintType), Field(useVectorGraphic), Field(sourceTex), Field(pen),
         Field(pen, penTex), Field(sourceTex, sourceTexture), Field(mask, maskTexture), Field(renderTexWidth),
         Field(renderTexHeight), Field(penColor), Field(canvasColor), Field(brushScale), Field(drawLerpDamp),
         Field(paintColorful), Field(colorChangeRate), Field(isAutoInit), Field(isShowSource), Field(mask),
         Field(m_isEraser), Field(m_colliders), Method(Init), Method(EndDraw), Method(ResetCanvas),
         Method(ClearCanvas), Method(ShowScribbleComplete), Method(SetErase));

namespace {
bool DrawsLines(PaintType type) { return type == PaintType::DrawLine || type == PaintType::DrawColorfulLine; }
Vec2 WorldPoint(Vec2 screen, const Camera* camera) {
  if (!camera) camera = Camera::Main();
  return camera ? camera->ScreenToWorld(screen) : screen;
}

// Returns which point of the mesh's picture is shown at the position `world`, or nothing if the position is
// outside the mesh.
std::optional<Vec2> UvAt(const MeshView& mesh, Vec2 world) {
  Vec2 point = mesh.object->ToLocal(world);
  auto& corners = mesh.Triangles();
  for (size_t i = 0; i + 2 < corners.size(); i += 3) {
    auto &a = mesh.Vertices()[corners[i]], &b = mesh.Vertices()[corners[i + 1]],
         &c = mesh.Vertices()[corners[i + 2]];
    float area = Cross(b.at - a.at, c.at - a.at);
    if (area == 0) continue;
    // These are the point's shares along the edges a-b and a-c. With corners (0, 0), (2, 0) and
    // (0, 2), the point (0.5, 0.5) gives 0.25 for both, so it is inside. Dividing by the signed
    // area makes this work for either winding.
    float toB = Cross(point - a.at, c.at - a.at) / area, toC = Cross(b.at - a.at, point - a.at) / area;
    if (toB >= 0 && toC >= 0 && toB + toC <= 1) return a.uv + (b.uv - a.uv) * toB + (c.uv - a.uv) * toC;
  }
  return std::nullopt;
}
}  // namespace

void InkPainter::Start() {
  if (isAutoInit) Init();
}

void InkPainter::Init() {
  // A second call keeps the surface and what is painted on it, so Init may be called by hand
  // before Start runs.
  if (renderTexture) return;
  renderTexture = std::make_shared<InkSurface>(std::max(1, renderTexWidth), std::max(1, renderTexHeight));
  if (auto* image = object->Get<Image>()) image->picture = renderTexture->picture();
  else if (m_colliders.empty()) object->GetOrAdd<SpriteView>()->picture = renderTexture->picture();
  for (auto& mesh : m_colliders)
    if (mesh) mesh->picture = Asset<Picture>(renderTexture->picture());
  if (isShowSource && sourceTex) ShowTexture(*sourceTex);
  else ResetCanvas();
}

Vec2 InkPainter::PenSize() const { return (pen ? pen->size() : Vec2{2, 2}) * brushScale; }

Pen InkPainter::MakePen() const {
  Pen made{.kind = Pen::Paints, .color = penColor, .width = PenSize().x, .mask = mask.shared()};
  bool scribbles = paintType == PaintType::Scribble || paintType == PaintType::ScribbleOverlay;
  // The eraser takes precedence over the paint type. A scribble type without a source picture
  // falls back to painting with the pen's colour.
  if (m_isEraser) {
    made.kind = Pen::Erases;
  } else if (scribbles && sourceTex) {
    made.kind = Pen::Reveals;
    made.revealed = sourceTex.shared();
  }
  return made;
}

// Returns shares of the canvas, where 0 to 1 is inside. The result isn't clamped, so points
// outside stay outside. Without a rectangle, the object's origin is the middle of the canvas and
// gives (0.5, 0.5).
Vec2 InkPainter::SpriteHitPoint2UV(Vec2 hitPointOrUV, bool posIsInRectangle) const {
  Vec2 local = posIsInRectangle ? hitPointOrUV : object->ToLocal(hitPointOrUV), size = CanvasSize();
  Vec2 at = object->HasRect() ? local + object->GetRect().pivot * size : local * PixelsPerUnit + size / 2;
  return {at.x / size.x, at.y / size.y};
}

// Converts the finger's position to a point of the canvas; empty if the finger is outside. If the canvas
// consists of meshes, the stroke ends when the finger moves onto empty space, but not when it crosses another
// object.
std::optional<Vec2> InkPainter::Locate(Vec2 screenPosOrUV, const Camera* camera, bool posIsInRectangle) {
  if (m_colliders.empty())
    return SpriteHitPoint2UV(posIsInRectangle ? screenPosOrUV : WorldPoint(screenPosOrUV, camera),
                             posIsInRectangle);
  Vec2 world = WorldPoint(screenPosOrUV, camera);
  DeepBox* other = Shapes::DeepAt(world);
  for (auto& mesh : m_colliders) {
    // A mesh is passed over when the box found at this point has a smaller depth than the mesh, so
    // that covered meshes aren't painted.
    if (!mesh || (other && other->Depths().first < mesh->object->Position().z)) continue;
    if (auto uv = UvAt(*mesh, world)) return uv;
  }
  if (!other) drawing = false;
  return std::nullopt;
}

void InkPainter::Drawing(Vec2 screenPosOrUV, const Camera* camera, bool drawOutside, bool posIsInRectangle) {
  if (auto uv = Locate(screenPosOrUV, camera, posIsInRectangle)) DrawTo(*uv, drawOutside);
}

void InkPainter::DrawAt(Vec2 world) { DrawTo(SpriteHitPoint2UV(world), true); }

void InkPainter::DrawTo(Vec2 uv, bool drawOutside) {
  if (!renderTexture) return;
  Vec2 at = uv * CanvasSize();
  // The first point of a stroke becomes its own predecessor. That section has no length, so both
  // draw methods skip it, and ink appears only once a different point follows.
  if (!drawing) previous = at;
  drawing = true;
  if (paintType == PaintType::DrawColorfulLine) CycleColor();
  if (useVectorGraphic) VectorGraphicDraw(at, previous, drawOutside);
  else LerpDraw(at, previous, drawOutside);
  previous = at;
}

bool InkPainter::Reaches(Vec2 center) const {
  return Intersect(Box::Around(center - PenSize() / 2, center + PenSize() / 2),
                   Box::Around({}, CanvasSize()));
}

void InkPainter::VectorGraphicDraw(Vec2 current, Vec2 prev, bool drawOutside) {
  if (renderTexture && current != prev && (drawOutside || Reaches(current)))
    renderTexture->Line(MakePen(), prev, current);
}

// Skips a section of a stroke only if it misses the canvas completely. Stamps outside the canvas paint
// nothing anyway.
void InkPainter::LerpDraw(Vec2 current, Vec2 prev, bool drawOutside) {
  if (!renderTexture || current == prev) return;
  // Spans the pen's box at both ends, so a section that crosses the canvas is kept even if both
  // ends lie outside. On a canvas 100 wide, a pen of 10 going from -20 to 120 covers -25 to 125.
  Box way = Box::Around(prev - PenSize() / 2, prev + PenSize() / 2)
                .Including(Box::Around(current - PenSize() / 2, current + PenSize() / 2));
  if (!drawOutside && !Intersect(way, Box::Around({}, CanvasSize()))) return;
  Pen stamps = MakePen();
  stamps.shape = pen.shared();
  stamps.spacing = drawLerpDamp;
  renderTexture->Line(stamps, prev, current);
}

void InkPainter::CycleColor() {
  if (paintColorful.empty()) return;
  // Keeps the index valid if the list of colours has become shorter since the last call.
  nextColor %= paintColorful.size();
  penColor = Lerp(penColor, paintColorful[nextColor], std::min(1.0f, Time::Delta() * colorChangeRate));
  // Moves on to the next colour once the share exceeds 1: at a rate of 2, that takes just over
  // half a second.
  colorShare += Time::Delta() * colorChangeRate;
  if (colorShare <= 1) return;
  colorShare = 0;
  nextColor = (nextColor + 1) % paintColorful.size();
}

void InkPainter::ClickDraw(Vec2 screenPosOrUV, const Camera* camera, Asset<Picture> stamp, float penScale,
                           InkSurface* rt, bool posIsInRectangle) {
  if (!rt) rt = renderTexture.get();
  auto uv = Locate(screenPosOrUV, camera, posIsInRectangle);
  // Unlike a stroke, a single stamp is dropped if its centre is off the canvas, even if its edge
  // would reach it.
  if (!rt || !uv || uv->x < 0 || uv->x >= 1 || uv->y < 0 || uv->y >= 1) return;
  Pen made = MakePen();
  made.shape = stamp ? stamp.shared() : pen.shared();
  // A scale of 0 or less means the brush's own scale. A stamp 40 wide with a scale of 0.5 is drawn
  // 20 wide.
  made.width = (made.shape ? made.shape->size().x : 2) * (penScale > 0 ? penScale : brushScale);
  // Uses the size of the target surface, which may differ from the painter's own canvas.
  rt->Dot(made, *uv * Vec2{float(rt->width()), float(rt->height())});
}

void InkPainter::EndDraw() {
  // Without this, the next point would be joined to the last one by a line.
  drawing = false;
  if (renderTexture) renderTexture->EndStroke();
}

void InkPainter::ResetCanvas() {
  if (!renderTexture) return;
  // An eraser needs an opaque layer to rub away, while the other pens start on a transparent one.
  renderTexture->Clear(canvasColor.WithAlpha(m_isEraser ? 1 : 0));
}

void InkPainter::ClearCanvas() {
  if (renderTexture) renderTexture->Clear();
}

void InkPainter::ShowTexture(const Picture& texture) {
  if (renderTexture) renderTexture->Copy(texture);
}

void InkPainter::ShowScribbleComplete() {
  if (DrawsLines(paintType)) return;
  // A finished eraser picture is an empty canvas; otherwise the whole source picture is shown.
  if (m_isEraser) ClearCanvas();
  else if (sourceTex) ShowTexture(*sourceTex);
}

}  // namespace sprout
