/*
 * Guides the child with a hint on the current stroke and a badge for each stroke. StrokeHint asks
 * the StrokeGame for its stroke number in LateUpdate and rebuilds its picture and path only when
 * that number changes, so Draw just uses what is kept. StrokeBadges makes its badges once in Start
 * and then follows the strokeWritten event.
 */
#include "writing/characters/StrokeMarks.h"

#include "engine/draw/Painter.h"
#include "engine/motion/Tween.h"
#include "engine/text/Text.h"
#include "ui/animation/TweenPath.h"
#include "writing/characters/SceneCaches.h"
#include "writing/characters/StrokeGame.h"

namespace sprout {

DESCRIBE(StrokeHint, Base(Visual), Field(showsShape));
DESCRIBE(StrokeBadges);

namespace {
constexpr float DotDistance = 0.3f, DotSize = 0.1f;
constexpr float HintAlpha = 0.4f;

// Returns a white copy of a picture, which can then be drawn in any colour.
std::shared_ptr<Picture> Shape(const Picture& picture) {
  auto pixels = picture.Read();
  // With premultiplied alpha, white has the alpha value in all its channels.
  for (Pixel& pixel : pixels) pixel = {pixel.a, pixel.a, pixel.a, pixel.a};
  return Picture::FromPixels(picture.width(), picture.height(), std::move(pixels));
}
}  // namespace

void StrokeHint::Start() { controller = FindFirst<StrokeGame>(); }

void StrokeHint::LateUpdate() {
  if (!controller) return;
  int present = controller->CurrentStroke();
  if (present == shown) return;
  shown = present;
  // Strokes count from 1 and cached sprites from 0, so stroke 3 takes sprite 2. Number 0 means no
  // stroke and empties both picture and path.
  auto stroke = shown && controller->textureCache ? controller->textureCache->GetSprite(shown - 1) : nullptr;
  picture = stroke ? Shape(*stroke) : nullptr;
  way = shown ? TweenPath::GetFlatPath(std::to_string(shown)) : std::vector<Vec2>();
}

void StrokeHint::Draw(Painter& painter) {
  Picture* stroke = picture.get();
  if (!stroke) return;
  Vec2 size = stroke->designSize() / PixelsPerUnit;
  if (showsShape)
    painter.Image(*stroke, {-size.x / 2, -size.y / 2, size.x, size.y}, Color{1, 1, 1, HintAlpha});
  float length = PathLength(way);
  // Begins one step in, so a path of length 1 gets dots at 0.3, 0.6 and 0.9. A path of length 0
  // gets none, which also avoids a division by zero.
  for (float at = DotDistance; at < length; at += DotDistance) {
    Vec2 dot = object->ToLocal(PointOnPath(way, at / length));
    painter.Ellipse({dot.x - DotSize / 2, dot.y - DotSize / 2, DotSize, DotSize}, Color{1, 1, 1, 1});
  }
}

void StrokeBadges::Start() {
  auto* controller = FindFirst<StrokeGame>();
  Object* first = object->Child(0);
  if (!controller || !first) return;
  for (int number = 1; number <= controller->Strokes(); ++number) {
    Object* badge = number == 1 ? first : Clone(first, object);
    if (auto* text = badge->GetBelow<Text>(true)) text->text = std::to_string(number);
  }
  Show(0);
  controller->strokeWritten.Add([self = Ref(this)](int written) {
    if (self) self->Show(written);
  });
}

void StrokeBadges::Show(int written) {
  for (int i = 0; i < object->ChildCount(); ++i) {
    Object* star = object->Child(i)->Child("star");
    if (!star) continue;
    star->SetActive(i < written);
    // Only the newest star bounces. With `written` at 0, all stars are hidden and none matches
    // here.
    if (i == written - 1) PunchScale(star, 0.3f, {.time = 0.4f});
  }
}

}  // namespace sprout
