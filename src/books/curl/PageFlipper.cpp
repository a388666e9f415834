/*
 * Moves a page's corner frame by frame when no finger guides it. Tween takes a released corner to
 * its target, while PageFlipper does a whole turn, from the book's Drag function to Flip. Both are
 * added to an object once, are reused, and switch themselves off before they call back.
 */
#include "books/curl/PageFlipper.h"

#include "books/curl/EnglishBookPro.h"

namespace sprout {

void PageCurl::Tween::ValueTo(Object* obj, Vec2 from, Vec2 to, float duration,
                              std::function<void(Vec2)> update, Action finish) {
  // A new call replaces a tween that is still running, and the old finish is never called.
  auto* tween = obj->GetOrAdd<Tween>();
  tween->from = from;
  tween->to = to;
  tween->duration = duration;
  tween->elapsedtime = 0;
  tween->update = std::move(update);
  tween->finish = std::move(finish);
  tween->SetEnabled(true);
}

Vec2 PageCurl::Tween::QuadOut(Vec2 start, Vec2 end, float duration, float elapsedTime) {
  if (elapsedTime >= duration) return end;
  const float t = elapsedTime / duration;
  // Slows down towards the end: after half the time, 0.75 of the way is done.
  return Lerp(start, end, t * (2 - t));
}

void PageCurl::Tween::Update() {
  elapsedtime += Time::Delta();
  if (update) update(QuadOut(from, to, duration, elapsedtime));
  if (elapsedtime < duration) return;
  SetEnabled(false);
  if (Action then = std::exchange(finish, {})) then();
}

void PageFlipper::FlipPage(EnglishBookPro* book, float duration, FlipMode mode, Action OnComplete) {
  auto* flipper = book->object->GetOrAdd<PageFlipper>();
  const Vec2 left = book->EndBottomLeft(), right = book->EndBottomRight();
  flipper->book = book;
  flipper->duration = duration - Time::Delta();
  flipper->finish = std::move(OnComplete);
  flipper->flipMode = mode;
  flipper->elapsedTime = 0;
  flipper->xc = (left.x + right.x) / 2;
  flipper->pageWidth = (right.x - left.x) / 2;
  flipper->pageHeight = std::abs(right.y);
  flipper->SetEnabled(true);
  if (mode == FlipMode::RightToLeft) book->DragRightPageToPoint(flipper->Curve(0.99f));
  else book->DragLeftPageToPoint(flipper->Curve(0.99f));
}

Vec2 PageFlipper::Curve(float share) const {
  const float side = flipMode == FlipMode::RightToLeft ? 1 : -1;
  // A parabola from the resting corner over the spine to the opposite corner. With pageWidth 400,
  // pageHeight 300 and xc 0, a forward turn passes (200, -75) at share 0.5 and (-200, -75) at
  // -0.5.
  return {xc + side * share * pageWidth, -pageHeight * share * share};
}

void PageFlipper::Update() {
  elapsedTime += Time::Delta();
  if (elapsedTime < duration) {
    const Vec2 corner = Curve(1 - 2 * elapsedTime / duration);
    if (flipMode == FlipMode::RightToLeft) book->UpdateBookRTLToPoint(corner);
    else book->UpdateBookLTRToPoint(corner);
    return;
  }
  // Comes first, so that a turn started by the callback isn't switched off again.
  SetEnabled(false);
  book->Flip();
  if (Action then = std::exchange(finish, {})) then();
}

}  // namespace sprout
