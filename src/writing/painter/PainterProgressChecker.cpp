/*
 * Keeps the check points that are still uncovered and erases those the pen passes, so progress is
 * the share of the starting number that has gone. Each position is turned into the object's
 * coordinates, MoveTo pairs it with the previous one, and LerpDraw sweeps the line between them.
 * Reset has to come first, because it fills the open list, the total and the step that depends on
 * the pen. EndDraw between strokes keeps the end of one from being joined to the start of the
 * next.
 */
#include "writing/painter/PainterProgressChecker.h"

#include "engine/draw/Camera.h"
#include "writing/painter/InkPainter.h"

namespace sprout {

DESCRIBE(PainterCheckData, Field(gridSize), Field(checkPoints));
DESCRIBE(PainterProgressChecker, Alias(PaintCompleteChecker), Field(checkData), Field(canResetData),
         Method(Reset), Method(EndDraw), Method(Progress));

Value Conversion<std::shared_ptr<PainterCheckData>>::To(const std::shared_ptr<PainterCheckData>& data) {
  return data ? Conversion<PainterCheckData>::To(*data) : Value();
}

bool Conversion<std::shared_ptr<PainterCheckData>>::From(const Value& value,
                                                         std::shared_ptr<PainterCheckData>& to,
                                                         const Lookup* lookup) {
  // None gives a null pointer and counts as success. Otherwise a new object replaces the old one
  // before it is filled.
  to = value.IsNone() ? nullptr : std::make_shared<PainterCheckData>();
  return !to || Conversion<PainterCheckData>::From(value, *to, lookup);
}

namespace {
constexpr float PixelLength = 1 / PixelsPerUnit;
// How close the pen must come to a check point to cover it, as a share of half the pen's size.
constexpr float Reach = 0.75f;

Vec2 LocalPoint(const Object& object, Vec2 screen, const Camera* camera) {
  // If there is no main camera either, the point is taken as a world position.
  if (!camera) camera = Camera::Main();
  return object.ToLocal(camera ? camera->ScreenToWorld(screen) : screen);
}
}  // namespace

PainterCheckData PainterCheckData::FromPicture(const Picture& picture, Vec2 gridSize, uint8_t minAlpha) {
  // Fractions are cut off, so 7.8 becomes 7. The minimum of 1 keeps the loops below moving
  // forward.
  int stepX = std::max(1, int(gridSize.x)), stepY = std::max(1, int(gridSize.y));
  PainterCheckData data{{float(stepX), float(stepY)}, {}};
  auto pixels = picture.Read();
  int width = picture.width(), height = picture.height();
  for (int y = 0; y < height; y += stepY)
    for (int x = 0; x < width; x += stepX)
      if (pixels[size_t(y) * width + x].a > minAlpha)
        data.checkPoints.push_back(Vec2{float(x - width / 2), float(y - height / 2)} * PixelLength);
  return data;
}

void PainterProgressChecker::Start() { Reset(); }

void PainterProgressChecker::Reset() {
  if (checkData) {
    // Strokes erase from this list, so the copy preserves checkData for the next Reset. When the
    // object is shared instead, a later Reset counts only the points that remain.
    open = canResetData ? std::make_shared<PainterCheckData>(*checkData) : checkData;
    total = open->checkPoints.size();
    clicked.clear();
  }
  if (auto* painter = object->Get<InkPainter>()) {
    Vec2 pen = painter->PenSize();
    // LerpDraw advances by this amount, so it must not be 0. A pen of 40 by 60 canvas pixels gives
    // the length of 20 pixels.
    step = std::max(std::min(pen.x, pen.y) / 2 * PixelLength, PixelLength);
  }
}

float PainterProgressChecker::Progress() const {
  // With 40 points in total and 10 still open, this gives 0.75.
  return total ? float(total - open->checkPoints.size()) / float(total) : 0;
}

Vec2 PainterProgressChecker::MoveTo(Vec2 local) {
  // The first point of a stroke becomes its own predecessor, which gives a line of length 0 that
  // covers nothing.
  if (!std::exchange(isDown, true)) previous = local;
  return std::exchange(previous, local);
}

void PainterProgressChecker::Drawing(Vec2 screenPos, const Camera* camera) {
  Vec2 at = LocalPoint(*object, screenPos, camera);
  LerpDraw(at, MoveTo(at));
}

void PainterProgressChecker::Drawing2(Vec2 screenPos, bool& inside, const Camera* camera) {
  Vec2 at = LocalPoint(*object, screenPos, camera);
  LerpDraw2(at, inside, MoveTo(at));
}

void PainterProgressChecker::DrawAt(Vec2 world) {
  Vec2 at = object->ToLocal(world);
  LerpDraw(at, MoveTo(at));
}

// Marks the check points near the line from `prev` to `current` as covered. The end point is left to the next
// line, which starts there.
void PainterProgressChecker::LerpDraw(Vec2 current, Vec2 prev) {
  float way = Distance(prev, current);
  // With a step of 0.2 and a way of 0.5, the centres lie at 0, 0.2 and 0.4. Each covers a radius
  // of 0.15, so neighbouring circles overlap. A way of 0 skips the loop and with it the division.
  for (float s = 0; s < way; s += step) {
    Vec2 center = Lerp(prev, current, s / way);
    std::erase_if(open->checkPoints, [&](Vec2 point) { return Distance(point, center) < Reach * step; });
  }
}

void PainterProgressChecker::LerpDraw2(Vec2 current, bool& inside, Vec2 prev) {
  size_t before = open->checkPoints.size();
  LerpDraw(current, prev);
  inside = open->checkPoints.size() < before && !open->checkPoints.empty();
}

void PainterProgressChecker::ClickDraw(Vec2 screenPos, const Camera* camera, bool isReverse) {
  Vec2 at = LocalPoint(*object, screenPos, camera);
  // A tap moves points between the lists instead of deleting them, so a reverse tap can uncover
  // them again. Points covered by strokes are not in `clicked` and stay covered.
  auto& from = isReverse ? clicked : open->checkPoints;
  auto& to = isReverse ? open->checkPoints : clicked;
  std::erase_if(from, [&](Vec2 point) {
    if (Distance(point, at) >= Reach * step) return false;
    to.push_back(point);
    return true;
  });
}

void PainterProgressChecker::SetDataByTexture(const Picture& texture, const Picture& penTexture,
                                              float brushScale, uint8_t minAlpha) {
  // The grid is a quarter of the scaled pen: a pen picture of 80 by 80 pixels at scale 0.5 gives a
  // point every 10 pixels.
  checkData = std::make_shared<PainterCheckData>(
      PainterCheckData::FromPicture(texture, penTexture.size() * brushScale * 0.25f, minAlpha));
  Reset();
}

}  // namespace sprout
